import type { Block, PictureBlock, TextBlock } from '../../design/PageLayout'
import { plain } from '../../design/scene/texts'
import { colorName } from './colorName'
import type { Seen } from './seen'
import type { Speech, Topics } from './tell'

/** What is different about colours, letters, sizes and pictures. */
export function tellLooks(
  before: Seen,
  after: Seen,
  speech: Speech,
  { isAboutSizes, isAboutLooks }: Topics,
): readonly string[] {
  const colors = isAboutLooks ? tellColors(before, after, speech) : []
  return [
    ...colors,
    ...(isAboutLooks ? tellLetters(before, after, speech) : []),
    ...(isAboutSizes ? tellSizes(before, after, speech) : []),
    ...(isAboutLooks ? tellPictures(before, after, speech, colors.length > 0) : []),
    ...tellTones(before, after, speech),
  ]
}

interface Painted {
  readonly name: string
  readonly color: string
  readonly text?: string
  readonly isGround?: boolean
}

function paintedIn({ pages }: Seen): ReadonlyMap<string, Painted> {
  const painted = new Map<string, Painted>()
  for (const { name: page, ground, blocks } of pages) {
    painted.set(page, { name: page, color: ground, isGround: true })
    for (const block of blocks)
      if (block.kind !== 'picture')
        painted.set(`${page}/${block.name}`, {
          name: block.name,
          color: block.color,
          ...(block.kind === 'text' && { text: plain(block.text) }),
        })
  }
  return painted
}

function tellColors(before: Seen, after: Seen, { say, quoted, list }: Speech): readonly string[] {
  const old = paintedIn(before)
  const known = [...paintedIn(after)].filter(([key]) => old.has(key))
  const different = known.flatMap(([key, is]) =>
    old.get(key)!.color.toLowerCase() === is.color.toLowerCase() ? [] : [is],
  )
  if (different.length === 0) return []
  const named = (color: string) => say(colorName(color).en, colorName(color).de)
  const names = (those: readonly Painted[]) => list([...new Set(those.map(({ color }) => named(color)))].slice(0, 3))
  if (different.length > known.length / 2 && different.length > 2)
    return [
      say(`The colours are different now: ${names(different)}.`, `Die Farben sind jetzt anders: ${names(different)}.`),
    ]
  const grounds = different.filter(({ isGround }) => isGround)
  const texts = different.filter(({ text }) => text)
  if (grounds.length > 0) return [say(`The ground is ${names(grounds)} now.`, `Der Grund ist jetzt ${names(grounds)}.`)]
  if (texts.length > 2) return [say(`The text is ${names(texts)} now.`, `Der Text ist jetzt ${names(texts)}.`)]
  if (texts.length === 0)
    return [say(`Some of it is ${names(different)} now.`, `Einiges ist jetzt ${names(different)}.`)]
  return texts.map(({ text = '', color }) =>
    say(`${quoted(text)} is ${named(color)} now.`, `${quoted(text)} ist jetzt ${named(color)}.`),
  )
}

const textsIn = ({ pages }: Seen): readonly TextBlock[] =>
  pages.flatMap(({ blocks }) => blocks.flatMap((block) => (block.kind === 'text' ? [block] : [])))

function tellLetters(before: Seen, after: Seen, { say, list }: Speech): readonly string[] {
  const families = (seen: Seen) => new Set(textsIn(seen).map(({ face }) => face.family))
  const fresh = [...families(after)].filter((family) => !families(before).has(family))
  return fresh.length > 0
    ? [say(`Letters are set in ${list(fresh)} now.`, `Gesetzt ist es jetzt in ${list(fresh)}.`)]
    : []
}

function tellSizes(before: Seen, after: Seen, { say, quoted, list }: Speech): readonly string[] {
  const sizesIn = ({ pages }: Seen) =>
    new Map(
      pages.flatMap(({ name: page, blocks }) =>
        blocks.map(
          (block: Block) =>
            [`${page}/${block.name}`, { block, size: block.kind === 'text' ? block.size : block.width }] as const,
        ),
      ),
    )
  const old = sizesIn(before)
  const different = [...sizesIn(after)].flatMap(([key, { block, size }]) => {
    const was = old.get(key)
    return was && Math.abs(size / was.size - 1) > 0.03 ? [{ block, isLarger: size > was.size }] : []
  })
  const texts = different.filter(({ block }) => block.kind === 'text')
  return [true, false].flatMap((isLarger) => {
    const those = (texts.length > 0 ? texts : different).filter((each) => each.isLarger === isLarger)
    const names = [...new Set(those.map(({ block }) => quoted(block.kind === 'text' ? plain(block.text) : block.name)))]
    if (names.length === 0) return []
    const [en, de] = isLarger ? ['larger', 'größer'] : ['smaller', 'kleiner']
    if (names.length > 3)
      return [say(`${names.length} texts are ${en} now.`, `${names.length} Texte sind jetzt ${de}.`)]
    const [are, sind] = names.length > 1 ? ['are', 'sind'] : ['is', 'ist']
    return [say(`${list(names)} ${are} ${en} now.`, `${list(names)} ${sind} jetzt ${de}.`)]
  })
}

function tellPictures(before: Seen, after: Seen, { say }: Speech, isRecolored: boolean): readonly string[] {
  const picturesIn = ({ pages }: Seen): readonly PictureBlock[] =>
    pages.flatMap(({ blocks }) => blocks.flatMap((block) => (block.kind === 'picture' ? [block] : [])))
  const all = [picturesIn(before), picturesIn(after)]
  const isLogo = ({ name }: PictureBlock) => name === 'Logo'
  const [hadLogo, hasLogo] = all.map((pictures) => pictures.some(isLogo))
  // Which version of the logo suits the ground is no news.
  const [old, now] = all.map((pictures) => pictures.filter((picture) => !isLogo(picture)))
  if (hadLogo !== hasLogo)
    return [
      hasLogo
        ? say('The logo stands on it now.', 'Das Logo steht jetzt darauf.')
        : say('The logo is gone.', 'Das Logo ist weg.'),
    ]
  if (before.pages.length !== after.pages.length) return []
  if (now.length < old.length) return [say('The picture is gone.', 'Das Bild ist weg.')]
  const files = new Set(old.map(({ file }) => file))
  const isNew = now.some(({ file }) => !files.has(file))
  if (isNew) return isRecolored ? [] : [say('There is another picture now.', 'Es gibt jetzt ein anderes Bild.')]
  const isMoved = old.length === now.length && old.some(({ file }, index) => file !== now[index].file)
  return isMoved ? [say('The other picture stands there now.', 'Dort steht jetzt das andere Bild.')] : []
}

type Words = readonly [en: string, de: string]
const tones: Readonly<Record<string, readonly [more: Words, less: Words]>> = {
  exposure: [
    ['lighter', 'heller'],
    ['darker', 'dunkler'],
  ],
  saturation: [
    ['more colourful', 'kräftiger'],
    ['less colourful', 'weniger bunt'],
  ],
  contrast: [
    ['richer in contrast', 'kontrastreicher'],
    ['softer', 'weicher'],
  ],
  temperature: [
    ['warmer', 'wärmer'],
    ['cooler', 'kühler'],
  ],
  sharpness: [
    ['sharper', 'schärfer'],
    ['softer', 'weicher'],
  ],
}

const tellTones = (before: Seen, after: Seen, { say }: Speech): readonly string[] =>
  Object.entries(tones).flatMap(([tone, [more, less]]) => {
    const step = (after.tones[tone] ?? 0) - (before.tones[tone] ?? 0)
    const [en, de] = step > 0 ? more : less
    return step === 0 ? [] : say(`Its pictures are ${en} now.`, `Die Bilder sind jetzt ${de}.`)
  })
