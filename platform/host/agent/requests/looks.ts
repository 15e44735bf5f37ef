import { contrast, mixedColor, readableOn } from 'basics/colors'
import type { Block } from 'platform/engine-module/scene-form'
import { logoOn } from '../../design/compositions/logoOn'
import { anyOf } from '../../design/plan/brief/briefText'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { drawnPictures } from '../../design/plan/look/drawings'
import { inCodes, ledBy } from '../../design/plan/look/ownColors'
import { colorNamed, colorsWished, colorWordsIn, isOfStyle, palettes } from '../../design/plan/look/palettes'
import { shirtColorIn } from '../../design/plan/look/shirtColors'
import { lookWords, themeIn } from '../../design/plan/look/themes'
import { typefacePairs } from '../../design/plan/planFromMessage'
import { colorOf, paint, showPicture } from '../../design/scene/fills'
import { isOnPage } from '../../design/scene/followPlan'
import { contentsOf, type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import { colorName } from './colorName'
import type { Reader } from './Edit'
import { pageMeant } from './pageMeant'
import { blocksMeant, isAll, partMeant } from './parts'

/** Wishes about colours, typefaces and moods. */

const ground = '(?:backgrounds?|ground|hintergr(?:und|ünde)|grund)'
const shades = anyOf('(?:much |a bit |etwas |viel )?(?:darker|lighter|brighter|dunkler|heller)', 'giu')
const colorsAlone = [...colorWordsIn, shades]
const painting = /^(?:make|turn|paint|colou?r|set|print|have|give|put|mache?|färbe?|setze?) /i
const leadsToColor = /(?: (?:in|to|be|should|soll(?:te)?|lieber|doch|auf))+$/i
const namesText =
  /^(?:headlines?|headings?|titles?|text|letters|type|print|dates?|überschrift(?:en)?|titel|schrift|buchstaben)$/i

/** The part that is to have a colour, and the colour: "the headline in dark red", "red headline". */
function coloredPart(asked: string): { readonly part: string; readonly color: string } | undefined {
  const words = asked
    .replace(/ (?:instead of|rather than|statt) .*$/i, '')
    .replace(painting, '')
    .replace(/ (?:machen|setzen)$/i, '')
    .split(' ')
    .slice(0, 12)
  const isColor = (said: string) => colorsAlone.some((color) => said.search(color) >= 0) && isAll(said, ...colorsAlone)
  for (let at = 1; at < words.length; at++) {
    const [said, rest] = [words.slice(0, at).join(' '), words.slice(at).join(' ')]
    const part = said.replace(leadsToColor, '')
    const isTold = painting.test(asked) || part !== said
    if (isTold && isColor(rest) && !isAll(part, ...colorsAlone, designItself)) return { part, color: rest }
    if (isColor(said) && namesText.test(rest)) return { part: rest, color: said }
  }
  return undefined
}

/** "Make the headline red", "a blue background", "slide 2 in green" */
const partColors: Reader = (asked, shown) => {
  const isGround =
    new RegExp(`(?<!\\p{L})${ground}(?!\\p{L})`, 'iu').test(asked) &&
    isAll(asked, ...colorsAlone, new RegExp(ground, 'giu'))
  const first = coloredPart(asked)
  const place = first && pageMeant(first.part, shown)
  const isMeant = first && place === undefined ? partMeant(first.part, shown) : undefined
  if (!isGround && !isMeant && place === undefined) return undefined
  const said = isGround ? asked : first!.color
  const color = colorNamed(said)
  const isDarker = /dark|dunkl/i.test(said)
  const next = (now: string) => color?.hex ?? mixedColor(now, isDarker ? '#000000' : '#ffffff', 0.4)
  return {
    // Under a picture nobody would see it.
    ...(isGround && {
      plan: (plan: DesignPlan) => (plan.hasPictureGround ? { ...plan, hasPictureGround: undefined } : plan),
    }),
    scene: (open, plan) => {
      const pages = pagesIn(open).filter((_, index) => place === undefined || place === index)
      if (isMeant) {
        for (const each of blocksMeant(open, isMeant)) {
          paint(open.blocks, each.block, next(colorOf(open.blocks, each.block) ?? '#888888'))
          showUp(open, each, plan)
        }
        return
      }
      for (const page of pages) {
        paint(open.blocks, page, next(colorOf(open.blocks, page) ?? '#888888'))
        keepReadable(open, page, plan)
      }
    },
    failed: { en: 'It has that colour already.', de: 'Diese Farbe hat es schon.' },
  }
}

/** Words in a colour that can't be told from the page get another ground. */
function showUp(
  open: OpenScene,
  { page, block }: { readonly page: Block; readonly block: Block },
  plan: DesignPlan,
): void {
  const [ground, ink] = [page, block].map((each) => colorOf(open.blocks, each))
  if (!ground || !ink || block.type.name !== 'text' || contrast(ground, ink) > 1.8 || !isOnPage(open, page, block))
    return
  const { palette } = plan
  paint(open.blocks, page, readableOn(ink, palette.ink, palette.ground, palette.second))
  keepReadable(open, page, plan)
}

/** On another ground words may need another ink, and the logo its other version. */
function keepReadable(open: OpenScene, page: Block, { logo }: DesignPlan): void {
  const ground = colorOf(open.blocks, page)
  if (!ground) return
  const contents = contentsOf(open, page)
  const label = contents.find(({ values }) => values.name === 'Logo ground')
  const behindLogo = (label && colorOf(open.blocks, label)) ?? ground
  for (const block of contents) {
    if (logo && block.values.name === 'Logo') showPicture(open, block, logoOn(logo, behindLogo).file)
    const ink = (block.type.name === 'text' || block.values.name === 'Line') && colorOf(open.blocks, block)
    if (ink && contrast(ink, ground) < 4.5 && isOnPage(open, page, block))
      paint(open.blocks, block, readableOn(ground, '#16151a', '#ffffff'))
  }
}

const designItself = anyOf(
  'it|this|that|everything|design|poster|flyer|post|card|film|story|deck|page|pages|shirt|t-shirt|hoodie|print|try|colou?rs?|palette|look|style|shade|tone|es|alles|plakat|karte|beitrag|farben?|farbton',
  'giu',
)

/** "In navy and gold", "darker colours" */
const colors: Reader = (asked, { plan, style }) => {
  if (!isAll(asked, ...colorsAlone, designItself)) return undefined
  const wish = colorsWished(asked, plan.palette)
  const shirt = plan.shirt && /shirt|hoodie/i.test(asked) ? shirtColorIn(asked) : undefined
  if (shirt)
    return {
      plan: (before) => ({ ...before, shirt }),
      failed: { en: `The shirt is ${shirt} already.`, de: 'Das Shirt hat diese Farbe schon.' },
    }
  const own = plan.style ?? style
  const isOwn = own?.names && Object.values(own.names).includes(asked.match(/#[\da-f]{6}/)?.[0] ?? '')
  return (
    wish && {
      plan: (before) => ({ ...before, palette: isOwn ? ledBy(own.palette, colorNamed(asked)!.hex) : wish.palette }),
      redraws: drawnPictures,
      failed: { en: 'It has these colours already.', de: 'Diese Farben hat es schon.' },
    }
  )
}

const other = anyOf('an?other|different|new|nicer|better|other|andere[nrs]?|neue[nrs]?|schönere[nrs]?', 'giu')
const colorItself = anyOf('colou?rs?|palette|farben?', 'giu')

const otherColors: Reader = (asked, { plan }) => {
  if (asked.search(other) < 0 || asked.search(colorItself) < 0 || !isAll(asked, other, colorItself)) return undefined
  const place = palettes.findIndex(({ name }) => name === plan.palette.name)
  return {
    plan: (before) => ({ ...before, palette: palettes[(place + 1) % palettes.length] }),
    redraws: drawnPictures,
    failed: { en: 'I found nothing to colour.', de: 'Ich habe nichts gefunden, das Farbe hat.' },
  }
}

const former = anyOf(
  'old|previous|former|original|earlier|back|before|put|bring|get|alten?|vorigen?|vorherigen?|ursprünglichen?|früheren?|zurück|wieder|vorher|war(?:en)?',
  'giu',
)

const asksForFormerColors = (asked: string): boolean =>
  asked.search(colorItself) >= 0 && asked.search(former) >= 0 && isAll(asked, former, colorItself)

const formerColors: Reader = (asked, { plan: { formerPalette } }) =>
  asksForFormerColors(asked)
    ? {
        plan: (before) => (formerPalette ? { ...before, palette: formerPalette } : before),
        redraws: formerPalette && drawnPictures,
        failed: { en: 'It has had no other colours yet.', de: 'Andere Farben hatte es noch nicht.' },
      }
    : undefined

/** "More playful", "make it elegant" */
const mood: Reader = (asked, { plan }) => {
  const theme = themeIn(asked)
  if (
    !theme ||
    !isAll(
      asked,
      ...lookWords,
      new RegExp(theme.said, 'giu'),
      designItself,
      anyOf('theme|themed|less|not so|mood|weniger|nicht so|stil|wirken', 'giu'),
    )
  )
    return undefined
  if (isOfStyle(plan.palette))
    return {
      said: {
        en: 'Its style decides on colours and letters, so I left them as they are.',
        de: 'Farben und Schrift kommen aus dem Stil, also bleiben sie, wie sie sind.',
      },
    }
  return {
    plan: (before) => ({
      ...before,
      palette: theme.palette,
      typefaces: { ...before.typefaces, display: theme.display },
    }),
    redraws: drawnPictures,
    failed: { en: 'It looks like that already.', de: 'So sieht es schon aus.' },
  }
}

const typeItself = anyOf(
  'fonts?|type(?:face)?s?|lettering|letters|headings?|headlines?|titles?|schrift(?:art)?(?:en)?|überschrift(?:en)?|titel',
  'giu',
)
const kindsOfType: readonly (readonly [words: RegExp, family: string])[] = (
  [
    ['hand-?written|handwriting|script|handschrift\\p{L}*|handgeschrieben\\p{L}*', 'Caveat'],
    ['mono(?:space)?|typewriter|schreibmaschine\\p{L}*', 'JetBrains Mono'],
    ['condensed|narrow|schmale[nrs]?', 'Bebas Neue'],
    ['sans[ -]?serif|sans|serifenlose?[nrs]?', 'Bricolage Grotesque'],
    ['serifs?|classic|serifen\\p{L}*|mit serifen', 'Fraunces'],
    ['fraunces', 'Fraunces'],
    ['bricolage(?: grotesque)?', 'Bricolage Grotesque'],
    ['instrument serif', 'Instrument Serif'],
    ['dm sans', 'DM Sans'],
    ['bebas(?: neue)?', 'Bebas Neue'],
  ] as const
).map(([words, family]) => [anyOf(words, 'giu'), family])

const typefaces: Reader = (asked, { plan }) => {
  if (asked.search(typeItself) < 0) return undefined
  const kind = kindsOfType.find(([words]) => asked.search(words) >= 0 && isAll(asked, words, typeItself))
  const isOther = asked.search(other) >= 0 && isAll(asked, other, typeItself)
  if (!kind && !isOther) return undefined
  const place = typefacePairs.findIndex((pair) => pair.display === plan.typefaces.display)
  const wanted = kind?.[1] ?? typefacePairs[(place + 1) % typefacePairs.length].display
  return {
    plan: (before) => ({ ...before, typefaces: { ...before.typefaces, display: wanted } }),
    failed: { en: `The headlines are set in ${wanted} already.`, de: `Die Überschriften stehen schon in ${wanted}.` },
  }
}

/** "Make the green a bit darker" */
const shade: Reader = (asked) => {
  const [, said, how] =
    /^(?:make |mache? )?(?:the |das )?(\p{L}+) (?:a bit |a little |much |etwas |viel )?(darker|lighter|brighter|dunkler|heller)(?: machen)?$/iu.exec(
      asked,
    ) ?? []
  const meant = said && colorNamed(said)
  if (!meant) return undefined
  const name = colorName(meant.hex).en.split(' ').at(-1)!
  const by = /^d/i.test(how) ? '#000000' : '#ffffff'
  const shaded = (color: string) => (colorName(color).en.endsWith(name) ? mixedColor(color, by, 0.25) : color)
  return {
    plan: (plan) => {
      const { palette } = plan
      const [ground, ink, accent, second, soft] = [
        palette.ground,
        palette.ink,
        palette.accent,
        palette.second,
        palette.soft,
      ].map(shaded)
      const isSame =
        [ground, ink, accent, second, soft].join() ===
        [palette.ground, palette.ink, palette.accent, palette.second, palette.soft].join()
      return isSame
        ? plan
        : { ...plan, palette: { name: `${palette.name}, shaded`, ground, ink, accent, second, soft } }
    },
    redraws: drawnPictures,
    failed: { en: `I found nothing ${name} on it.`, de: `Darauf habe ich nichts in dieser Farbe gefunden: ${said}.` },
  }
}

/** What the design's style calls a colour comes before what others do. */
const inOwnColors =
  (read: Reader): Reader =>
  (asked, shown) =>
    read(inCodes(asked, (shown.plan.style ?? shown.style)?.names), shown)

export const lookReaders: readonly Reader[] = [
  shade,
  formerColors,
  typefaces,
  otherColors,
  inOwnColors(colors),
  mood,
  inOwnColors(partColors),
]
