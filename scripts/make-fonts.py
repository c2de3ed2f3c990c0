#!/usr/bin/python3
"""Cuts the app's fonts from open ones (needs Debian's fonttools and python3-brotli).

The phone gets one file per family (assets/fonts), since Android picks a face by its file's name.
The browser gets few variable files that hold many families each (public/fonts), and the rules that
name them (fonts.css).
"""
import shutil
from copy import deepcopy
from pathlib import Path

from fontTools import subset
from fontTools.ttLib import TTFont
from fontTools.varLib import instancer

ROOT = Path(__file__).parent.parent
PACKAGES = ROOT / 'node_modules'
PHONE = ROOT / 'assets/fonts'
BROWSER = ROOT / 'public/fonts'

INTER = PACKAGES / 'inter-ui/variable/InterVariable.woff2'
INTER_ITALIC = PACKAGES / 'inter-ui/variable/InterVariable-Italic.woff2'

# Every cut that a text style or a view names: optical size, weights.
INTER_CUTS = {
    14: [400, 450, 500, 600],
    15: [400, 500, 600],
    16: [500],
    17: [500, 600],
    24: [450, 500],
    32: [500, 520, 540, 550, 560, 580, 600, 620, 650, 700],
}
ITALICS = {
    'Inter_400Regular_Italic': 400,
    'Inter_500Medium_Italic': 500,
    'Inter_600SemiBold_Italic': 600,
}
OTHER_FACES = {
    # An open geometric face plays the display face that the styles name.
    'Stolzl-Regular': PACKAGES / '@expo-google-fonts/montserrat/500Medium/Montserrat_500Medium.ttf',
    'Caveat-Medium': PACKAGES / '@expo-google-fonts/caveat/500Medium/Caveat_500Medium.ttf',
}
LICENCES = {
    'Inter': PACKAGES / 'inter-ui/LICENSE.txt',
    'Montserrat': PACKAGES / '@expo-google-fonts/montserrat/LICENSE_FONT',
    'Caveat': PACKAGES / '@expo-google-fonts/caveat/LICENSE_FONT',
}

# Latin, Cyrillic with the letters of Russia's other languages, and signs.
CHARACTERS = (
    '20-7e,a0-17f,218-21b,300-304,306-308,30a-30c,327,328,400-4ff,2010-2015,2018-201e,2020-2022,'
    '2026,2030,2032,2033,2039,203a,2044,20ac,20b4,20b8,20bd,2116,2117,2122,2190-2199,2212,2215,'
    '221e,2248,2260,2264,2265,25cf,2605,2665,2713'
)
DIGITS = set('zero one two three four five six seven eight nine'.split())
FEATURES = ['calt', 'ccmp', 'kern', 'liga', 'locl', 'mark', 'mkmk', 'ss20', 'tnum']


def add_figure_set(font: TTFont) -> None:
    """Makes digits of equal width reachable as stylistic set 20, by which the styles ask for them."""
    table = font['GSUB'].table
    records = table.FeatureList.FeatureRecord
    figure_sets = {}
    for i, record in enumerate(list(records)):
        if record.FeatureTag == 'tnum':
            figure_sets[i] = len(records)
            figure_set = deepcopy(record)
            figure_set.FeatureTag = 'ss20'
            records.append(figure_set)
    table.FeatureList.FeatureCount = len(records)

    for script in table.ScriptList.ScriptRecord:
        languages = [record.LangSys for record in script.Script.LangSysRecord]
        for language in filter(None, [script.Script.DefaultLangSys, *languages]):
            language.FeatureIndex += [figure_sets[i] for i in language.FeatureIndex if i in figure_sets]
            language.FeatureCount = len(language.FeatureIndex)

    # Signs and spaces keep their own width, or texts with figures would fall apart.
    for lookup in {i for record in records if record.FeatureTag == 'ss20' for i in record.Feature.LookupListIndex}:
        for substitution in table.LookupList.Lookup[lookup].SubTable:
            mapping = getattr(substitution, 'ExtSubTable', substitution).mapping
            for glyph in set(mapping) - DIGITS:
                del mapping[glyph]


def read(path: Path) -> TTFont:
    """A font with nothing but the characters and features that the app uses."""
    font = TTFont(path, recalcTimestamp=False)
    if 'fvar' in font:
        add_figure_set(font)
    options = subset.Options(layout_features=FEATURES, hinting=False, name_IDs=[0, 1, 2, 4, 6, 13, 14])
    subsetter = subset.Subsetter(options)
    subsetter.populate(unicodes=subset.parse_unicodes(CHARACTERS))
    subsetter.subset(font)
    return font


def cut(font: TTFont, **axes) -> TTFont:
    return instancer.instantiateVariableFont(deepcopy(font), axes)


def save_for_phone(font: TTFont, family: str) -> None:
    font.flavor = None
    font.save(PHONE / f'{family}.ttf')


def save_for_browser(font: TTFont, name: str, weights: dict[str, int | None]) -> str:
    """Saves one file and returns the rules of the families in it.

    A family that stands for one weight of a variable file declares that weight alone, so that text
    of ordinary weight gets it.
    """
    font.flavor = 'woff2'
    font.save(BROWSER / f'{name}.woff2')
    return ''.join(
        f"@font-face {{ font-family: '{family}'; src: url('{name}.woff2') format('woff2');"
        f" {f'font-weight: {weight}; ' if weight else ''}font-display: block; }}\n"
        for family, weight in weights.items()
    )


def make_inter() -> str:
    font = read(INTER)
    for size, weights in INTER_CUTS.items():
        for weight in weights:
            save_for_phone(cut(font, opsz=size, wght=weight), f'Inter-{size}-{weight}')

    def save(name: str, sizes: list[int], opsz) -> str:
        cuts = {f'Inter-{size}-{weight}': weight for size in sizes for weight in INTER_CUTS[size]}
        weights = cuts.values()
        return save_for_browser(cut(font, opsz=opsz, wght=(min(weights), max(weights))), name, cuts)

    # The small optical sizes are those of the text sizes, which browsers follow by themselves.
    return save('inter-text', [14, 15, 16, 17], (14, 17)) + save('inter-24', [24], 24) + save('inter-32', [32], 32)


def make_italics() -> str:
    font = read(INTER_ITALIC)
    for family, weight in ITALICS.items():
        save_for_phone(cut(font, opsz=14, wght=weight), family)
    return save_for_browser(cut(font, opsz=14, wght=(400, 600)), 'inter-italic', ITALICS)


def make_other_faces() -> str:
    rules = ''
    for family, path in OTHER_FACES.items():
        font = read(path)
        save_for_phone(font, family)
        rules += save_for_browser(font, family.lower(), {family: None})
    return rules


for folder in (PHONE, BROWSER):
    shutil.rmtree(folder, ignore_errors=True)
    folder.mkdir(parents=True)
    for face, licence in LICENCES.items():
        shutil.copyfile(licence, folder / f'{face}-licence.txt')
(BROWSER / 'fonts.css').write_text(make_inter() + make_italics() + make_other_faces())
