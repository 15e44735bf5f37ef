import type { Block } from 'platform/engine-module/scene-form'
import { contrast, mixedColour, readableOn } from '../../design/colours'
import { groundOf } from '../../design/compositions/withLogo'
import { anyOf } from '../../design/plan/briefText'
import type { DesignPlan, Palette } from '../../design/plan/DesignPlan'
import { colourNamed, coloursWished, palettes } from '../../design/plan/palettes'
import { typefacePairs } from '../../design/plan/planFromMessage'
import { shirtColourIn } from '../../design/plan/shirtColours'
import { colourOf, paint, showPicture } from '../../design/scene/fills'
import { fitAgain } from '../../design/scene/fitAgain'
import { isOnPage } from '../../design/scene/followPlan'
import { contentsOf, type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import { canBeSet } from '../../design/typefaces'
import { clauseAround, clausesOf, isMeant, pageWords, placeNamed, type Reader, type Request, type Wish } from './Wish'

/** Wishes about colours, typefaces and sizes. */

interface Part {
  readonly words: string
  readonly is: (block: Block) => boolean
}

const isText = ({ type }: Block) => type.name === 'text'
const named =
  (...names: readonly string[]) =>
  ({ values }: Block) =>
    names.includes(values.name)

/** What people call the parts of a page. */
const parts: readonly Part[] = [
  { words: 'headlines?|headings?|titles?|überschrift(?:en)?|titel', is: named('Headline', 'headline', 'Title') },
  {
    words: 'subtitles?|sublines?|details?|untertitel|small text|kleine[rn]? text',
    is: named('Detail', 'subtitle', 'Text'),
  },
  { words: 'facts|dates?|angaben', is: named('Facts') },
  { words: 'texts?|words|letters|fonts?|type|everything|it all|schrift|texte?|wörter|alles', is: isText },
  { words: 'circles?|dots?|suns?|accents?|kreise?|punkte?|sonne', is: named('Sun', 'Accent', 'Mark') },
  { words: 'lines?|linien?|striche?', is: named('Line') },
  { words: 'logos?', is: named('Logo') },
  { words: 'numbers?|nummern?|zahlen', is: named('Number') },
  { words: 'pictures?|images?|photos?|bild(?:er)?|fotos?', is: named('Picture') },
]
const grounds = 'backgrounds?|ground|hintergr(?:und|ünde)|grund'

/** The blocks of the pages that a clause means. */
const blocksMeant = (open: OpenScene, clause: string, { is }: Part) => {
  const pages = pagesIn(open)
  return pages
    .filter((_, index) => isMeant(clause, index, pages.length))
    .flatMap((page) =>
      contentsOf(open, page)
        .filter(is)
        .map((block) => ({ page, block })),
    )
}

const near = (first: string, second: string) =>
  new RegExp(`(?<!\\p{L})(?:${first})(?!\\p{L})[^.,;!?\\n]{0,30}?(?<!\\p{L})(?:${second})(?!\\p{L})`, 'iu')

const darker = 'dark(?:er)?|dunkler?|dunkle[nrs]?'
const lighter = 'light(?:er)?|bright(?:er)?|heller?|helle[nrs]?'

/** "A blue background", "make the headline red" */
const partColours: Reader = ({ asked }) =>
  clausesOf(asked).flatMap(({ from, text: clause }): Wish[] => {
    const colour = colourNamed(clause)
    const shade = anyOf(`${darker}|${lighter}`).exec(clause)?.[0]
    if (!colour && !shade) return []
    const part = parts.find(({ words }) => anyOf(words).test(clause))
    const isGround = anyOf(grounds).test(clause) || (!part && placeNamed(clause) !== undefined)
    if (!isGround && !part) return []
    const said = anyOf(isGround ? `${grounds}|${pageWords}` : part!.words).exec(clause)?.[0] ?? ''
    const isDarker = !!shade && anyOf(darker).test(shade)
    const next = (now: string, { second, ink }: Palette) =>
      colour?.hex ?? shaded(now, isDarker, isGround ? second : ink)
    const edit = (open: OpenScene, plan: DesignPlan): boolean => {
      const pages = pagesIn(open).filter((_, index, all) => isMeant(clause, index, all.length))
      const blocks = isGround ? pages.map((page) => ({ page, block: page })) : blocksMeant(open, clause, part!)
      const painted = blocks.filter(({ block }) =>
        paint(open.blocks, block, next(colourOf(open.blocks, block) ?? '#888888', plan.palette)),
      )
      if (isGround) for (const page of pages) keepReadable(open, page, plan)
      return painted.length > 0
    }
    const thing = said.toLowerCase()
    return [
      {
        from,
        to: from + clause.length,
        edit,
        done: {
          en: `The ${thing} is ${colour?.said ?? shade} now.`,
          de: `Neue Farbe: ${said} (${colour?.said ?? shade}).`,
        },
        failed: { en: `I found no ${thing} that I could colour.`, de: `Dazu habe ich nichts gefunden: ${said}.` },
      },
    ]
  })

/** A light colour gets darker by way of another one of the design, which is not as dull as grey. */
function shaded(now: string, isDarker: boolean, by: string): string {
  const isLight = contrast(now, '#000000') > contrast(now, '#ffffff')
  if (!isDarker) return mixedColour(now, '#ffffff', isLight ? 0.6 : 0.85)
  return isLight ? mixedColour(by, '#101014', 0.6) : mixedColour(now, '#000000', 0.4)
}

/** On another ground words may need another ink, and the logo its other version. */
function keepReadable(open: OpenScene, page: Block, { logo }: DesignPlan): void {
  const ground = colourOf(open.blocks, page)
  if (!ground) return
  for (const block of contentsOf(open, page)) {
    if (logo && block.values.name === 'Logo') showPicture(open, block, logo[groundOf(ground)].file)
    const ink = (isText(block) || block.values.name === 'Line') && colourOf(open.blocks, block)
    if (ink && contrast(ink, ground) < 4 && isOnPage(open, page, block))
      paint(open.blocks, block, readableOn(ground, '#16151a', '#ffffff'))
  }
}

const colours: Reader = (request) => {
  const { asked, plan } = request
  const wish = coloursWished(asked, plan.palette)
  if (!wish || partColours(request).length > 0) return []
  const shirt = plan.shirt && shirtColourIn(asked)
  if (shirt)
    return [
      {
        ...rangeOf(wish),
        plan: (before) => ({ ...before, shirt }),
        done: {
          en: `The shirt is ${shirt} now, and the print goes with it.`,
          de: `Das Shirt hat eine neue Farbe (${shirt}), und der Druck passt dazu.`,
        },
        failed: { en: `The shirt is ${shirt} already.`, de: 'Das Shirt hat diese Farbe schon.' },
      },
    ]
  return [
    {
      ...rangeOf(wish),
      plan: (before) => ({ ...before, palette: wish.palette }),
      redraws: drawnPictures,
      done: { en: `The colours are ${wish.said} now.`, de: `Die Farben sind neu („${wish.said}“).` },
      failed: { en: `The colours are ${wish.said} already.`, de: 'Diese Farben hat es schon.' },
    },
  ]
}

const otherWords = anyOf('(?:other|different|new|nicer|better|andere|neue|schönere) (?:colou?rs?|farben?)')

/** "Different colours": the next of those that designs are made in. */
const otherColours: Reader = ({ asked, plan }) => {
  const match = otherWords.exec(asked)
  if (!match || coloursWished(asked)) return []
  const place = palettes.findIndex(({ name }) => name === plan.palette.name)
  return [
    {
      from: match.index,
      to: match.index + match[0].length,
      plan: (before) => ({ ...before, palette: palettes[(place + 1) % palettes.length] }),
      redraws: drawnPictures,
      done: { en: 'It has other colours now.', de: 'Es hat jetzt andere Farben.' },
      failed: { en: 'I found nothing to colour.', de: 'Ich habe nichts gefunden, das Farbe hat.' },
    },
  ]
}

const rangeOf = ({ from, to }: Pick<Wish, 'from' | 'to'>) => ({ from, to })

/** Pictures that the person brought stay as they are, whatever colours come. */
export const drawnPictures = ({ pictures, ownPictures = [] }: DesignPlan): readonly number[] =>
  pictures.flatMap((file, index) => (file && !ownPictures.includes(file) ? index : []))

const kindsOfType: readonly (readonly [words: RegExp, family: string])[] = [
  [
    anyOf('(?:hand-?written|handwriting|script|handschrift\\p{L}*)(?: (?:fonts?|type\\p{L}*|letters|schrift))?'),
    'Caveat',
  ],
  [anyOf('(?:mono(?:space)?|typewriter|schreibmaschine\\p{L}*)(?: (?:fonts?|type\\p{L}*|schrift))?'), 'JetBrains Mono'],
  [anyOf('(?:condensed|narrow|schmale) (?:fonts?|type\\p{L}*|letters|schrift)'), 'Bebas Neue'],
  [anyOf('sans[ -]?serif|sans|serifenlose?'), 'Bricolage Grotesque'],
  [anyOf('serifs?|classic (?:fonts?|type\\p{L}*)|serifen(?:schrift)?'), 'Fraunces'],
]
const otherType = anyOf(
  '(?:another|new|different|other|better|nicer|andere|neue|schönere) (?:fonts?|type(?:face)?s?|lettering|schrift(?:art)?)',
)
const families = [
  'Fraunces',
  'Bricolage Grotesque',
  'Instrument Serif',
  'DM Sans',
  'Bebas Neue',
  'Caveat',
  'JetBrains Mono',
]

const typefaces: Reader = ({ asked, plan }) => {
  const family = families.find((name) => asked.toLowerCase().includes(name.toLowerCase()))
  const kind = kindsOfType.find(([words]) => words.test(asked))
  const other = otherType.exec(asked)
  const { display } = plan.typefaces
  const place = typefacePairs.findIndex((pair) => pair.display === display)
  const wanted = family ?? kind?.[1] ?? (other && typefacePairs[(place + 1) % typefacePairs.length].display)
  if (!wanted || !canBeSet(wanted)) return []
  const at = family ? asked.toLowerCase().indexOf(family.toLowerCase()) : (kind?.[0].exec(asked) ?? other)!.index
  const length = family?.length ?? (kind?.[0].exec(asked) ?? other)![0].length
  return [
    {
      from: at,
      to: at + length,
      plan: (before) => ({ ...before, typefaces: { ...before.typefaces, display: wanted } }),
      done: { en: `The headlines are set in ${wanted} now.`, de: `Die Überschriften stehen jetzt in ${wanted}.` },
      failed: { en: `The headlines are set in ${wanted} already.`, de: `Die Überschriften stehen schon in ${wanted}.` },
    },
  ]
}

const bigger = 'bigger|larger|big|huge|größere?[nrs]?|riesige?[nrs]?'
const smaller = 'smaller|kleinere?[nrs]?'

const sizes: Reader = ({ asked }) =>
  parts
    .flatMap((part): Wish[] => {
      const sized = `${bigger}|${smaller}`
      const match = near(part.words, sized).exec(asked) ?? near(sized, part.words).exec(asked)
      if (!match) return []
      const isBigger = anyOf(bigger).test(match[0])
      const clause = clauseAround(asked, match.index).text
      const [word] = anyOf(part.words).exec(match[0])!
      const said = /everything|all|alles/i.test(word) ? 'text' : word
      const edit = (open: OpenScene) =>
        blocksMeant(open, clause, part)
          .map(({ page, block }) => resize(open, page, block, isBigger ? 1.25 : 0.8))
          .includes(true)
      const size = isBigger ? 'larger' : 'smaller'
      return [
        {
          from: match.index,
          to: match.index + match[0].length,
          edit,
          done: { en: `The ${said.toLowerCase()} is ${size} now.`, de: `${isBigger ? 'Größer' : 'Kleiner'}: ${said}.` },
          failed: {
            en: `The ${said.toLowerCase()} can’t get ${size} where it stands.`,
            de: `Dort ist dafür kein Platz: ${said}.`,
          },
        },
      ]
    })
    .slice(0, 1)

function resize(open: OpenScene, page: Block, block: Block, factor: number): boolean {
  const { blocks } = open
  const { x, y, width, height } = block.values
  if (isText(block)) {
    if (factor > 1) return fitAgain(open, page, block, { largest: factor })
    blocks.write(block, 'text/fontSize', block.values['text/fontSize'] * factor)
    return true
  }
  blocks.write(block, 'width', width * factor)
  blocks.write(block, 'height', height * factor)
  // It grows and shrinks about its middle, within the page.
  const within = (start: number, length: number, side: number) =>
    Math.max(0, Math.min(side - length * factor, start - (length * (factor - 1)) / 2))
  blocks.write(block, 'x', within(x, width, page.values.width))
  blocks.write(block, 'y', within(y, height, page.values.height))
  return true
}

const alignments = [
  ['Center', /(?<!\p{L})(?:cent(?:er|re)(?:ed|d)?|zentrier\w*|mittig)(?!\p{L})/iu, 'centred', 'in der Mitte'],
  [
    'Left',
    /(?<!\p{L})(?:left[- ]align\w*|align\w* (?:\p{L}+ ){0,3}left|to the left|linksbündig)(?!\p{L})/iu,
    'aligned left',
    'links',
  ],
  [
    'Right',
    /(?<!\p{L})(?:right[- ]align\w*|align\w* (?:\p{L}+ ){0,3}right|to the right|rechtsbündig)(?!\p{L})/iu,
    'aligned right',
    'rechts',
  ],
] as const

const alignment: Reader = ({ asked }) =>
  alignments.flatMap(([value, words, en, de]): Wish[] => {
    const match = words.exec(asked)
    if (!match) return []
    const clause = clauseAround(asked, match.index).text
    const part = parts.find((each) => anyOf(each.words).test(clause)) ?? parts.find(({ is }) => is === isText)!
    return [
      {
        from: match.index,
        to: match.index + match[0].length,
        edit: (open) => {
          const texts = blocksMeant(open, clause, part).filter(({ block }) => isText(block))
          for (const { block } of texts) open.blocks.write(block, 'text/horizontalAlignment', value)
          return texts.length > 0
        },
        done: { en: `The text is ${en} now.`, de: `Der Text steht jetzt ${de}.` },
        failed: { en: 'I can only align texts.', de: 'Ich kann nur Texte ausrichten.' },
      },
    ]
  })

const styleWords =
  /(?<!\p{L})(?:(?:use|apply|in|with|follow|put|nutze|verwende|nimm|mit|im|in)(?: [\p{L}’]+){0,3} )?(?:(?:brand|house|corporate|ci)(?: (?:colou?rs|style|look|fonts?))?|(?:my|our|the|this|unsere[nrms]?|meine[nrms]?|de[nrm]|das) style|style|stil|hausfarben|markenfarben|(?<=(?:add|put|use|with|include|insert|setze|mit|nimm|füge|need|want|show)(?: [\p{L}’]+){0,3} )logo)(?!\p{L})/iu

/** "Use our brand colours", "in the Tidewater style", "with our logo" */
const styles: Reader = ({ asked, style }) => {
  const nameAt = style ? asked.toLowerCase().indexOf(style.name.toLowerCase()) : -1
  const match = styleWords.exec(asked)
  if (!match && nameAt < 0) return []
  const [from, to] = match ? [match.index, match.index + match[0].length] : [nameAt, nameAt + style!.name.length]
  const isLogoAlone = /logo$/i.test(match?.[0] ?? '')
  return [
    {
      from,
      to,
      plan: (plan) => (style ? (isLogoAlone ? { ...plan, logo: style.logo } : withStyle(plan, style)) : plan),
      redraws: isLogoAlone || !style ? undefined : drawnPictures,
      done: {
        en: isLogoAlone ? 'The logo stands on it now.' : `The design is in the style ${style?.name} now.`,
        de: isLogoAlone ? 'Das Logo steht jetzt darauf.' : `Das Design hat jetzt den Stil ${style?.name}.`,
      },
      failed: style
        ? isLogoAlone
          ? {
              en: style.logo ? 'I found no room for the logo.' : `The style ${style.name} has no logo yet.`,
              de: 'Für das Logo fehlt der Platz oder der Stil hat keins.',
            }
          : {
              en: `The design is in the style ${style.name} already.`,
              de: `Das Design hat den Stil ${style.name} schon.`,
            }
        : { en: 'Choose a style below the chat first.', de: 'Wähle zuerst einen Stil unter dem Chat.' },
    },
  ]
}

export const withStyle = (
  plan: DesignPlan,
  { palette, typefaces: faces, logo }: NonNullable<Request['style']>,
): DesignPlan => ({
  ...plan,
  palette,
  typefaces: faces,
  logo: logo ?? plan.logo,
})

export const lookReaders: readonly Reader[] = [sizes, alignment, styles, partColours, otherColours, colours, typefaces]
