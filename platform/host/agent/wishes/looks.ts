/*
 * Turns what people say about colours, moods and typefaces into wishes. Each reader takes the
 * request and returns wishes with the stretch of text they cover, a change and the sentences for
 * success and failure. Colours of single parts are painted into the open scene by an edit,
 * followed by a check that words and logo can still be read; the other readers written here return
 * a changed plan and, where pictures depend on it, say which to redraw. Readers give way to each
 * other: the one for the whole palette first asks whether the one for single parts has found
 * something.
 */
import { contrast, mixedColor, readableOn } from 'basics/colors'
import type { Block } from 'platform/engine-module/scene-form'
import { logoOn } from '../../design/compositions/logoOn'
import { anyOf } from '../../design/plan/brief/briefText'
import type { DesignPlan, Palette, Translated } from '../../design/plan/DesignPlan'
import { drawnPictures, otherDrawing } from '../../design/plan/look/drawings'
import { colorNamed, colorsWished, isOfStyle, palettes } from '../../design/plan/look/palettes'
import { shirtColorIn } from '../../design/plan/look/shirtColors'
import { themeIn } from '../../design/plan/look/themes'
import { typefacePairs } from '../../design/plan/planFromMessage'
import { colorOf, paint, showPicture } from '../../design/scene/fills'
import { isOnPage } from '../../design/scene/followPlan'
import { contentsOf, type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import { canBeSet } from '../../design/typefaces'
import { blocksMeant, isText, partsIn } from './parts'
import { saysNothing } from './saysNothing'
import { picturesInColors, styles } from './styles'
import { subjectOf } from './subjectOf'
import { clausesOf, isMeant, ordinalWords, pageWords, placeNamed, type Reader, type Wish } from './Wish'

/** Wishes about colours, typefaces and styles. */

/** Whoever names all of it means the design's colours. */
const inAll = /^(?:everything|it all|alles)$/i
/**
 * Kept as pieces of pattern source, not as RegExps, so that they can be joined with others inside
 * anyOf.
 */
const grounds = 'backgrounds?|ground|hintergr(?:und|ünde)|grund'
/**
 * A complaint means its opposite: “too light” asks for darker, and the lookbehind keeps the “dark”
 * in “too dark” from counting here. The pattern for lighter mirrors this, so a change to one has
 * to be made in both.
 */
const darker = '(?<!too |zu )dark(?:er)?|too (?:light|bright|pale)|(?<!zu )dunkler?|dunkle[nrs]?|zu hell'
const lighter = 'too dark|(?<!too )(?:light|bright)(?:er)?|zu dunkel|(?<!zu )heller?|helle[nrs]?'

/** "A blue background", "make the headline red" */
const partColors: Reader = ({ asked }) =>
  clausesOf(asked).flatMap(({ from, text: clause }): Wish[] => {
    // A clause may name a colour, a shade or both. With both, the named colour wins, since next
    // takes its hex first and shades only when there is none.
    const color = colorNamed(clause)
    const shade = anyOf(`${darker}|${lighter}`).exec(clause)?.[0]
    if (!color && !shade) return []
    // “Make everything blue” means the palette. Without that word no part is left, and with no
    // ground or page named either, the result is empty, which is what lets the colors reader take
    // the wish.
    const parts = partsIn(clause).filter(({ word }) => !inAll.test(word))
    // A page named without any part stands for its ground: “make the second page blue” paints the
    // page, “make the headline on the second page blue” the headline.
    const isGround = anyOf(grounds).test(clause) || (parts.length === 0 && placeNamed(clause) !== undefined)
    if (!isGround && parts.length === 0) return []
    const ground =
      anyOf(`${grounds}|(?:${ordinalWords} )?${pageWords}|cover|front|back|(?:vorder|rück)seite`).exec(clause)?.[0] ??
      'page'
    const words = isGround ? [ground] : parts.map(({ word }) => word)
    // Tests the matched words and not the whole clause, which may hold other words of shade. “Too
    // dark” was matched by the lighter pattern and fails the darker one, so it gives false.
    const isDarker = !!shade && anyOf(darker).test(shade)
    // A shade starts from the colour that each block has now, so blocks of different colours can
    // end up different. For grounds the palette's second colour serves as the helper, for parts
    // its ink.
    const next = (now: string, { second, ink }: Palette) => color?.hex ?? shaded(now, isDarker, isGround ? second : ink)
    const subject = subjectOf(...words)
    const done = {
      en: `${subject.en} ${color?.said ?? (isDarker ? 'darker' : 'lighter')} now`,
      de: `${subject.de} jetzt ${color?.said ?? (isDarker ? 'dunkler' : 'heller')}`,
    }
    const alreadySo = {
      en: `${subject.en} ${color?.said} already.`,
      de: `${subject.de} schon ${color?.said}.`,
    }
    const edit = (open: OpenScene, plan: DesignPlan): boolean | Translated<string> => {
      const pages = pagesIn(open).filter((_, index, all) => isMeant(clause, index, all.length))
      // For a ground the page is itself the block to paint, so both cases go through the same
      // steps from here on.
      const blocks = isGround ? pages.map((page) => ({ page, block: page })) : blocksMeant(open, clause, parts)
      const isSo = ({ block }: { readonly block: Block }) => colorOf(open.blocks, block) === color?.hex
      // The check on the length is needed because every is true for an empty list: with no block
      // found, the reply would be “already” in place of the failed sentence.
      if (blocks.length > 0 && blocks.every(isSo)) return alreadySo
      // This filter also does the work: it paints each block as it goes and keeps those for which
      // paint reports success. A block without a readable colour is shaded from a middle grey.
      const painted = blocks.filter(({ block }) =>
        paint(open.blocks, block, next(colorOf(open.blocks, block) ?? '#888888', plan.palette)),
      )
      // Runs after the painting, because it compares words and logo with the ground as it is by
      // then.
      if (isGround) for (const page of pages) keepReadable(open, page, plan)
      // Uses map and then includes, not some, on purpose: some would stop at the first true, and
      // the painted blocks after it would not be checked against their ground.
      const isOtherGround = !isGround && painted.map((each) => showUp(open, each, plan)).includes(true)
      return isOtherGround
        ? {
            en: `${done.en}, on another ground so that it can be read.`,
            de: `${done.de}, auf anderem Grund, damit man es lesen kann.`,
          }
        : painted.length > 0
    }
    return [
      {
        from,
        to: from + clause.length,
        // Under a picture nobody would see it.
        plan: isGround ? withoutPictureGround : undefined,
        edit,
        done: { en: `${done.en}.`, de: `${done.de}.` },
        failed: {
          en: `I found no ${words[0].toLowerCase()} that I could colour.`,
          de: `Dazu habe ich nichts gefunden, was eine Farbe haben kann: ${words[0]}.`,
        },
      },
    ]
  })

/**
 * Hands back the very same plan if there is no picture ground to take away, so no needless copy
 * arises.
 */
const withoutPictureGround = (plan: DesignPlan): DesignPlan =>
  plan.hasPictureGround ? { ...plan, hasPictureGround: undefined } : plan

/** A light colour gets darker by way of another one of the design, which is not as dull as grey. */
function shaded(now: string, isDarker: boolean, by: string): string {
  // A colour counts as light if it stands out more from black than from white.
  const isLight = contrast(now, '#000000') > contrast(now, '#ffffff')
  if (!isDarker) return mixedColor(now, '#ffffff', isLight ? 0.6 : 0.85)
  // For a light colour the result depends on the helper colour alone, not on the present one: a
  // pale yellow and a pale blue ground turn into the same dark tone of the palette. A dark colour
  // is mixed with black and keeps its own hue.
  return isLight ? mixedColor(by, '#101014', 0.6) : mixedColor(now, '#000000', 0.4)
}

/** Words in a colour that can't be told from the page get another ground. Says whether that was so. */
function showUp(open: OpenScene, { page, block }: { readonly page: Block; readonly block: Block }, plan: DesignPlan) {
  const [ground, ink] = [page, block].map((each) => colorOf(open.blocks, each))
  // Only words that all but vanish move the ground. At a contrast of 1.5 the page is repainted; at
  // 2.5 the wished colour stays as it is, although keepReadable would change an ink below 4.
  if (!ground || !ink || !isText(block) || contrast(ground, ink) > 1.8 || !isOnPage(open, page, block)) return false
  const { palette } = plan
  // The ground yields here, not the words, since their colour was asked for. The candidates come
  // from the plan's palette, so the page stays within the design's colours. The other words on it
  // may suffer from the new ground, hence keepReadable afterwards.
  paint(open.blocks, page, readableOn(ink, palette.ink, palette.ground, palette.second))
  keepReadable(open, page, plan)
  return true
}

/** On another ground words may need another ink, and the logo its other version. */
function keepReadable(open: OpenScene, page: Block, { logo }: DesignPlan): void {
  const ground = colorOf(open.blocks, page)
  // A page without a colour of its own gives nothing to compare with, so its contents are left
  // alone.
  if (!ground) return
  for (const block of contentsOf(open, page)) {
    if (logo && block.values.name === 'Logo') showPicture(open, block, logoOn(logo, ground).file)
    // Lines are treated like words. For any other block ink is false and the block is skipped.
    const ink = (isText(block) || block.values.name === 'Line') && colorOf(open.blocks, block)
    // Inks that reach a contrast of 4 are kept, so colours chosen earlier survive a change of
    // ground as long as they can be read. The rest become near-black or white.
    if (ink && contrast(ink, ground) < 4 && isOnPage(open, page, block))
      paint(open.blocks, block, readableOn(ground, '#16151a', '#ffffff'))
  }
}

const colors: Reader = (request) => {
  const { asked, plan } = request
  const wish = colorsWished(asked, plan.palette)
  // Calling partColors here only builds its wishes and runs no edit, so nothing is painted by
  // asking. Without this check “make the headline red” would also change the palette.
  if (!wish || partColors(request).length > 0) return []
  // On a shirt design a colour that shirtColorIn knows changes the shirt alone, and the palette
  // stays. If it knows none, the wish goes on to the palette below.
  const shirt = plan.shirt && shirtColorIn(asked)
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

const otherWords = anyOf(
  '(?:other|different|new|nicer|better|andere|neue|schönere[rn]?) (?:colou?rs?|farben?|background|hintergrund)|(?:don.?t|do not) (?:really )?like (?:the|these|those|your) colou?rs?|colou?rs? (?:is|are|looks?) (?:ugly|boring|awful|bad|wrong)|farben? gef(?:ällt|allen) (?:mir|uns)(?: gar)? nicht',
)

/** "Different colours": the next of those that designs are made in. */
const otherColors: Reader = ({ asked, plan }) => {
  const match = otherWords.exec(asked)
  // If colours are named as well, the colors reader has the better answer, so this one steps back.
  if (!match || colorsWished(asked)) return []
  // A palette that is not in the list gives -1, and the step below then lands on the first one.
  // After the last it starts over: with five palettes, place 4 leads to (4 + 1) % 5 = 0.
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

/** "Put back the old colours" */
export const formerWords = anyOf(
  '(?:old|previous|former|original|earlier) (?:colou?rs?|palette)|colou?rs? (?:back|from before|(?:as|like) (?:it was |they were )?before)|colou?rs? (?:were|was|looked) (?:\\p{L}+ )?before|(?:alte|vorige|vorherige|ursprüngliche|frühere)n? farben?|farben? war(?:en)? (?:vorher|besser|schöner)(?: vorher| besser| schöner)?|farben? (?:wieder )?zurück',
)

const formerColors: Reader = ({ asked, plan: { formerPalette } }) => {
  const match = formerWords.exec(asked)
  if (!match) return []
  return [
    {
      from: match.index,
      to: match.index + match[0].length,
      // Without a former palette the plan is returned as it came and no pictures are redrawn,
      // which is the case the failed sentence speaks of.
      plan: (before) => (formerPalette ? { ...before, palette: formerPalette } : before),
      redraws: formerPalette && drawnPictures,
      done: { en: 'It has its former colours again.', de: 'Es hat wieder seine früheren Farben.' },
      failed: { en: 'It has had no other colours yet.', de: 'Andere Farben hatte es noch nicht.' },
    },
  ]
}

const likeness = anyOf('make|look|feel\\p{L}*|more|less|bit|little|mach\\p{L}*|wirk\\p{L}*|mehr|etwas')
/** "Christmas themed", "a vintage poster" */
const themed = anyOf(
  'theme[ds]?|style|mood|vibes?|touch|colou?rs|version|posters?|flyers?|posts?|cards?|thema|stil|stimmung|touch|plakat|karte',
)
/** "Make it about the summer sale" */
const aboutIt = anyOf('about|for|für|über|zum|zur')

/** "Make it more playful", "christmas themed" */
const moods: Reader = ({ asked, plan }) =>
  clausesOf(asked).flatMap(({ from, text: clause }): Wish[] => {
    const theme = themeIn(clause)
    // Negations are looked for with the theme's own words taken out, so that a word inside its
    // name can't count as one. “Less playful” gives no wish, and neither does a clause that names
    // a part.
    if (
      !theme ||
      /(?<!\p{L})(?:less|not?|without|nicht|weniger|ohne|keine?n?)(?!\p{L})/iu.test(clause.replace(theme.said, '')) ||
      partsIn(clause).length > 0
    )
      return []
    const { said, motif, display } = theme
    // “Christmas themed” is left with nothing but a blank once theme and filler are gone. The
    // pattern is rebuilt with the g flag because replaceAll throws on a RegExp without it.
    const isAlone = saysNothing(clause.replace(said, '').replaceAll(new RegExp(themed, 'giu'), ''))
    // A theme among other words needs a word of likeness such as “make” or “more”. If it has a
    // motif and follows “about” or “for”, it is taken for the subject of the design and not for
    // its mood.
    if (!isAlone && (!likeness.test(clause) || (motif && aboutIt.test(clause)))) return []
    const hasOwnLook = isOfStyle(plan.palette)
    const [drawn] = drawnPictures(plan)
    // Compared with undefined because the first picture has index 0, which would count as false.
    const hasMotif = motif !== undefined && drawn !== undefined
    // A clause that is all theme is covered whole; otherwise the wish covers just the theme's
    // words. With the clause at 20 and “playful” 13 characters into it, that is 33 to 40, and the
    // rest stays open to other readers.
    const start = from + (isAlone ? 0 : theme.from)
    return [
      {
        from: start,
        to: isAlone ? from + clause.length : start + said.length,
        plan: (before) => {
          const { typefaces } = before
          const shown = hasMotif ? otherDrawing(before, drawn, motif) : before
          // Colours and letters that come from a style are not overwritten; at most the picture
          // changes. Otherwise the headline typeface is replaced and the other typefaces are
          // carried over.
          return hasOwnLook ? shown : { ...shown, palette: theme.palette, typefaces: { ...typefaces, display } }
        },
        redraws: hasOwnLook ? () => (hasMotif ? [drawn] : []) : drawnPictures,
        done: hasOwnLook
          ? {
              en: `For “${said}” there is another picture. Colours and letters come from its style, so they stay.`,
              de: `Für „${said}“ gibt es ein anderes Bild. Farben und Schrift kommen aus dem Stil, also bleiben sie.`,
            }
          : {
              en: `For “${said}” I gave it ${hasMotif ? 'another picture, ' : ''}other colours and headlines in ${display}.`,
              de: `Für „${said}“ hat es ${hasMotif ? 'ein anderes Bild, ' : ''}andere Farben und Überschriften in ${display}.`,
            },
        failed: hasOwnLook
          ? {
              en: 'Its style decides on colours and letters, so I left them as they are.',
              de: 'Farben und Schrift kommen aus dem Stil, also bleiben sie, wie sie sind.',
            }
          : { en: 'It looks like that already.', de: 'So sieht es schon aus.' },
      },
    ]
  })

/**
 * Drops the palette and the name from a colour wish, which would otherwise be spread into the
 * result. It stands below its users, which works because readers run after the module has loaded.
 */
const rangeOf = ({ from, to }: Pick<Wish, 'from' | 'to'>) => ({ from, to })

/**
 * The first row that fits wins, so the one for sans has to stand before the one for serifs: “sans
 * serif” contains “serif” and would otherwise be set in Fraunces.
 */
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
  '(?:another|new|different|other|better|nicer|andere|neue|schönere) (?:fonts?|type(?:face)?s?|lettering|schrift(?:art)?)|(?:change|don.?t like|do not like) the (?:fonts?|typefaces?|lettering)|schrift(?:art)? (?:ändern|wechseln)|schrift(?:art)? gefällt (?:mir|uns)(?: gar)? nicht',
)
const typeWords = anyOf('fonts?|type(?:face)?s?|letter(?:s|ing)|schrift(?:art)?')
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
  // As with the palettes, a typeface outside the list gives -1 and leads to the first pair.
  const place = typefacePairs.findIndex((pair) => pair.display === display)
  // A theme counts here only in a clause that also speaks of type. Its offset is moved from the
  // clause to the asked text, and the first such theme is taken.
  const themed = clausesOf(asked).flatMap(({ from, text }) => {
    const theme = typeWords.test(text) ? themeIn(text) : undefined
    return theme ? [{ ...theme, from: from + theme.from }] : []
  })[0]
  // From the most exact to the vaguest: a typeface by name, a kind of type, the typeface of a
  // theme, and last the next pair.
  const wanted =
    family ?? kind?.[1] ?? themed?.display ?? (other && typefacePairs[(place + 1) % typefacePairs.length].display)
  if (!wanted || !canBeSet(wanted)) return []
  const said = kind?.[0].exec(asked)
  // The range follows the same precedence. The exclamation marks hold because, without family,
  // kind or theme, wanted can only have come from other. “Use a serif font” gives Fraunces and the
  // range 6 to 11.
  const [at, length] = family
    ? [asked.toLowerCase().indexOf(family.toLowerCase()), family.length]
    : said || !themed
      ? [(said ?? other)!.index, (said ?? other)![0].length]
      : [themed.from, themed.said.length]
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

export const lookReaders: readonly Reader[] = [
  picturesInColors,
  moods,
  styles,
  formerColors,
  partColors,
  otherColors,
  colors,
  typefaces,
]
