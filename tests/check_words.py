"""The game calls each thing by one name, in screens, tables and pictures as well as in code."""
import pathlib
import re
import sys

ROOT = pathlib.Path(__file__).resolve().parent.parent
NAMES = {                       # a word that players should not read, and the one that they know
    '宠物': '精灵', '(?:人物|角色)(?!资料)': '英雄', '(?:角色|人物)资料': '玩家资料', '对战': '魔王', '周年争霸赛': '争霸赛', '巴士': '校车',
    '抽精灵|神奇探险|开心砸蛋': '砸蛋', '(?<=[">])好运(?=["<])': '转盘', '会员': '贵客', '七日登录': '签到', '奖杯': '勋章', '英雄榜': '排行榜',
    '幸运转盘(?=["\'<”])': '每日转盘 or 幸运大转盘', '战力训练': '综合训练',
    '精灵之翼': '星蝶之翼', '喷气之翼': '喷射之翼', '竹叶之翼': '青竹之翼', '真龙之翼': '苍龙之翼',
    '(?<![向往])下滑': '滑行', '雪港': '冰港', '樱灯夜市': '灯笼集市', '熔火铁城': '熔岩铁城', '礼包码': '兑换码', '符石兑换': '碎片兑换', '青草贵客': '草原贵客', '「|」': '“”', r'(?<=[\u4e00-\u9fff])…(?!…)': '……',
    '得分加成': '分数加成', '短片': '视频', '校车耐久': '校车生命', '小蛋': '幸运蛋', '每日登录': '七日签到', '标题上': '主页上',
    # characters that sound alike
    '(?<=[跑跳飞干打做])的(?=更|很|不错)': '得', '请稍后(?=["<])': '请稍候',
}
# Long-settled texts that keep an older word. A new text has no place here.
SETTLED = (
    '人物礼包', '人物合体', '人物等级', '人物升到', '"人物"', '助战角色', '已经购买全部角色', '确认要取消下载该角色么', '相应人物可获得',
    '当前人物还未下载', '当前人物未购买', '现在去购买人物', '购买人物?', '当前人物未解锁', '现在去解锁人物', '升级人物可开启英雄技能', '获得专属装备只需升级人物',
    '请先解锁宠物，再进化宠物', '您的宠物已满级', '你的宠物成功进化', '请先下载宠物模型', '的小伙伴拥有该宠物', '操控角色向左滑动', '操控角色向右滑动', '角色跳起', '角色下滑',
    '跑的更远', '干的不错', '正在联网中，请稍后',
)
FOR_THE_LOG = re.compile(r'\blog(?:Detail|Info|Warning|Error)\(.*|CN_Name="[^"]*"')
LOG_NAMES = ROOT / 'content/tables/uiNamesMap.xml'
IN_CODE = re.compile(r'"(?:[^"\\]|\\.)*"')


def texts(path):
    """The lines of a file, each reduced to what players may read."""
    for number, line in enumerate(path.read_text().splitlines(), 1):
        line = FOR_THE_LOG.sub('', line)
        if path.suffix in ('.cpp', '.h'):
            line = ' '.join(IN_CODE.findall(line.split('// ')[0]))
        elif path.suffix in ('.py', '.txt'):
            line = re.sub(r'(?:^|\s)#.*', '', line)
        for settled in SETTLED:
            line = line.replace(settled, '')
        yield number, line


def files():
    for folder, kinds in (('content', '.xml .json .txt'), ('design', '.txt .py'), ('art', '.py'), ('game', '.cpp .h')):
        yield from (path for path in sorted((ROOT / folder).rglob('*')) if path.suffix in kinds.split() and path != LOG_NAMES)


mistakes = [f'{path.relative_to(ROOT)}:{number}: "{found[0]}" is called "{name}" everywhere else'
            for path in files() for number, line in texts(path) if not line.isascii()
            for word, name in NAMES.items() if (found := re.search(word, line))]
sys.exit('\n'.join(mistakes) or 0)
