import { colorName } from './colorName'
import { placeOf, type Seen, type Thing } from './seen'
import type { Speech, Topics } from './tell'

/** What is different about colours, letters, sizes and pictures. */
export function tellLooks(
  before: Seen,
  after: Seen,
  speech: Speech,
  { isAboutSizes, isAboutLooks }: Topics,
): readonly string[] {
  const old = new Map(before.things.map((thing) => [placeOf(thing), thing]))
  const pairs = after.things.flatMap((is): readonly Pair[] => {
    const was = old.get(placeOf(is))
    return was ? [{ was, is }] : []
  })
  const colors = isAboutLooks ? tellColors(pairs, speech) : []
  return [
    ...colors,
    ...(isAboutLooks ? tellLetters(before, after, speech) : []),
    ...(isAboutSizes ? tellSizes(pairs, speech) : []),
    ...(isAboutLooks ? tellPictures(before, after, speech, colors.length > 0) : []),
    ...(before.tones === after.tones
      ? []
      : [speech.say('Its pictures have other tones now.', 'Die Bilder haben jetzt andere Töne.')]),
  ]
}

/** The same thing before and after. */
interface Pair {
  readonly was: Thing
  readonly is: Thing
}

function tellColors(pairs: readonly Pair[], { say, list, named }: Speech): readonly string[] {
  const painted = pairs.filter(({ was, is }) => was.color && is.color)
  const different = painted.flatMap(({ was, is }) => (was.color === is.color ? [] : [is]))
  const grounds = different.filter(({ isGround }) => isGround)
  const texts = [...new Set(different.flatMap(({ text }) => text ?? []))]
  const isMost = different.length > Math.max(2, painted.length / 2) && different.some(({ text }) => !text)
  const names = (grounds.length > 0 && !isMost ? grounds : different).map(({ color = '' }) => colorName(color))
  const colors = list([...new Set(names.map(({ en, de }) => say(en, de)))].slice(0, 3))
  const told = (en: string, de: string) => [say(`${en} ${colors} now.`, `${de} jetzt ${colors}.`)]
  if (different.length === 0) return []
  if (isMost) return told('The design is', 'Das Design ist')
  if (grounds.length > 0) return told('The ground is', 'Der Grund ist')
  if (texts.length === 0) return told('Some of it is', 'Einiges ist')
  return texts.length > 1
    ? told(`${named(texts)} are`, `${named(texts)} sind`)
    : told(`${named(texts)} is`, `${named(texts)} ist`)
}

function tellLetters(before: Seen, after: Seen, { say, list }: Speech): readonly string[] {
  const [old, now] = [before, after].map(({ things }) => new Set(things.flatMap(({ family }) => family ?? [])))
  const fresh = [...(now ?? [])].filter((family) => !old?.has(family))
  return fresh.length > 0
    ? [say(`Letters are set in ${list(fresh)} now.`, `Gesetzt ist es jetzt in ${list(fresh)}.`)]
    : []
}

function tellSizes(pairs: readonly Pair[], { say, named }: Speech): readonly string[] {
  const things = pairs.filter(({ is }) => !is.isGround)
  const sized = things.filter(({ was, is }) => Math.abs(is.size / was.size - 1) > 0.03)
  const isOfTexts = sized.some(({ is }) => is.text)
  const told = (is: (was: Thing, now: Thing) => boolean, among: readonly Pair[], en: string, de: string) => {
    const names = named(among.flatMap((pair) => (is(pair.was, pair.is) ? (pair.is.text ?? pair.is.name) : [])))
    return names ? [say(`Now ${en}: ${names}.`, `Jetzt ${de}: ${names}.`)] : []
  }
  const [resized, recut] = [
    sized.filter(({ is }) => !isOfTexts || is.text),
    things.filter(({ was, is }) => is.family === was.family),
  ]
  const sentences = [
    ...told((was, now) => now.size > was.size, resized, 'larger', 'größer'),
    ...told((was, now) => now.size < was.size, resized, 'smaller', 'kleiner'),
    ...told(({ weight = 0 }, now) => (now.weight ?? 0) > weight, recut, 'bolder', 'fetter'),
    ...told(({ weight = 0 }, now) => (now.weight ?? 0) < weight, recut, 'thinner', 'dünner'),
    ...told((was, now) => !was.isItalic && now.isItalic === true, recut, 'in italics', 'kursiv'),
  ]
  return sentences.length > 0 ? sentences : [say('All sizes are as they were.', 'Alle Größen sind wie zuvor.')]
}

function tellPictures(before: Seen, after: Seen, { say }: Speech, isRecolored: boolean): readonly string[] {
  const picturesIn = ({ things }: Seen) => things.filter(({ name, picture }) => picture && name !== 'Logo')
  const [hadLogo, hasLogo] = [before, after].map(({ things }) => things.some(({ name }) => name === 'Logo'))
  if (hadLogo !== hasLogo)
    return [
      hasLogo
        ? say('The logo stands on it now.', 'Das Logo steht jetzt darauf.')
        : say('The logo is gone.', 'Das Logo ist weg.'),
    ]
  if (before.pages.length !== after.pages.length) return []
  const [old, now] = [picturesIn(before), picturesIn(after)]
  if (now.length < old.length) return [say('The picture is gone.', 'Das Bild ist weg.')]
  if (old.length === 0 && now.length > 0) return [say('There is a picture on it now.', 'Es ist jetzt ein Bild darauf.')]
  const isNew = now.some(({ picture }) => !old.some((each) => each.picture === picture))
  return isNew && !isRecolored ? [say('There is another picture now.', 'Es gibt jetzt ein anderes Bild.')] : []
}
