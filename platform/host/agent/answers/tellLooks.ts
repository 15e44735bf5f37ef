/*
 * Compares two looks at a design and turns the differences into sentences about colours, letters,
 * sizes, tones, screen time, pictures and sounds. Things after the change are paired with those
 * that held the same place before, and each pair yields short phrases. Things with the same phrase
 * are gathered behind it, so that one sentence covers them together. Changed page colours are
 * found first, because they decide whether changed ink is still worth a word. What has come or
 * gone is counted by kind at the end, independently of the pairs.
 */
import { contrast, lightness } from 'basics/colors'
import { dequal } from 'dequal'
import type { Translated } from '../../design/plan/DesignPlan'
import { colorName } from '../../design/plan/look/colorName'
import { placeOf, type Seen, type Thing } from './seen'
import type { Speech } from './speech'
import type { Topics } from './tell'

/** What people call things that are no texts. */
const kinds: Readonly<Record<string, readonly [en: string, de: string]>> = {
  Ground: ['the background', 'der Hintergrund'],
  'One ground': ['a background', 'ein Hintergrund'],
  Logo: ['a logo', 'ein Logo'],
  Picture: ['a picture', 'ein Bild'],
  Line: ['a line', 'eine Linie'],
  Music: ['music', 'Musik'],
  Voice: ['a voice', 'eine Stimme'],
  Sound: ['a sound', 'ein Geräusch'],
}

/**
 * The order of the cases matters: a page with a picture is still a ground, and a picture counts as
 * one whatever its name, unless it is the logo. Other things go by their name, which may be
 * missing from the kinds.
 */
const kindOf = ({ isGround, name, picture }: Thing): string =>
  isGround ? 'Ground' : picture && name !== 'Logo' ? 'Picture' : name

const mostLooks = 3

/** What is different about colours, letters, sizes, pictures and sounds: "Now red: “Jazz night”." */
export function tellLooks(before: Seen, after: Seen, speech: Speech, topics: Topics): readonly string[] {
  const { say, some, short } = speech
  // A thing without a forerunner at its place is paired with itself, so it shows no difference
  // here. That it is new is left to the counting of kinds.
  const old = new Map(before.things.map((thing) => [placeOf(thing), thing]))
  const pairs = after.things.map((is) => ({ was: old.get(placeOf(is)) ?? is, is }))
  const isSameLength = before.seconds === after.seconds
  const grounds = pairs.flatMap(({ was, is }) =>
    topics.isAboutLooks && is.isGround && is.color && is.color !== was.color ? [colorName(is.color)] : [],
  )
  // Keyed by the phrase in the person’s language. The sets keep two pictures that both grew from
  // being named twice.
  const looks = new Map<string, Set<string>>()
  for (const { was, is } of pairs) {
    const kind = kinds[is.isGround && after.pages.length > 1 ? 'One ground' : kindOf(is)] ?? ['a shape', 'eine Form']
    // Words on another ground have another ink, which is no news; of several pages their grounds say enough.
    const isToldBy = grounds.length > 1 || (grounds.length > 0 && is.text)
    // Taking the present value over into the former one silences that difference. Ink is silenced
    // as the grounds require, and screen time when the whole film has another length, which is
    // told elsewhere.
    const former = { ...was, ...(isToldBy && { color: is.color }), ...(!isSameLength && { time: is.time }) }
    for (const { en, de } of looksOf(former, is, topics))
      looks.set(say(en, de), (looks.get(say(en, de)) ?? new Set()).add(is.text ? short(is.text) : say(...kind)))
  }
  const shades = some(grounds.map(({ en, de }) => say(en, de)))
  const now = say('Now', 'Jetzt')
  return [
    ...(grounds.length > 1 ? [say(`The pages are now ${shades}.`, `Die Seiten sind jetzt ${shades}.`)] : []),
    ...(looks.size > mostLooks
      ? [`${say('Much is different now', 'Vieles ist jetzt anders')}: ${some(looks.keys())}.`]
      : [...looks].map(([look, things]) => `${now} ${look}: ${some(things)}.`)),
    ...tellParts(before, after, speech, looks.size + grounds.length > 0 || !isSameLength),
  ]
}

/** In which ways a thing looks different by now. */
function looksOf(was: Thing, is: Thing, { isAboutSizes, isAboutLooks }: Topics): readonly Translated<string>[] {
  // Sizes within three percent count as equal: 50 to 51 is 1.02 and goes unmentioned, 50 to 40 is
  // 0.8 and is smaller. A missing weight counts as 0.
  const [size, weight] = [is.size / was.size, (is.face?.weight ?? 0) - (was.face?.weight ?? 0)]
  const isSameFace = is.face?.family === was.face?.family && dequal(is.face?.files, was.face?.files)
  const color = isAboutLooks ? newColor(was.color, is.color) : undefined
  const all: readonly (readonly [isSo: boolean | undefined, en: string, de: string])[] = [
    [color !== undefined, color?.en ?? '', color?.de ?? ''],
    [isAboutLooks && !isSameFace, `set in ${is.face?.family}`, `in ${is.face?.family}`],
    [isAboutSizes && size > 1.03, 'larger', 'größer'],
    [isAboutSizes && size < 0.97, 'smaller', 'kleiner'],
    [isAboutSizes && isSameFace && weight > 0, 'bolder', 'fetter'],
    [isAboutSizes && isSameFace && weight < 0, 'thinner', 'dünner'],
    [isAboutSizes && is.isItalic && !was.isItalic, 'in italics', 'kursiv'],
    [is.time > was.time * 1.1, 'on screen for longer', 'länger zu sehen'],
    [is.tones !== was.tones, 'in other tones', 'in anderen Tönen'],
  ]
  return all.flatMap(([isSo, en, de]) => (isSo ? { en, de } : []))
}

/** Shades that nobody can tell from each other are no news. */
function newColor(was: string | undefined, is: string | undefined): Translated<string> | undefined {
  // Another colour name wins over darker or lighter. Within one name, a contrast below 1.1 is too
  // little to mention.
  if (!was || !is) return undefined
  if (colorName(was).en !== colorName(is).en) return colorName(is)
  if (contrast(was, is) < 1.1) return undefined
  return lightness(is) < lightness(was) ? { en: 'darker', de: 'dunkler' } : { en: 'lighter', de: 'heller' }
}

/** What has come to the pages, or gone from them. */
function tellParts(before: Seen, after: Seen, { say }: Speech, isOtherwiseNew: boolean): readonly string[] {
  // With another number of pages the counts shift anyway, and the new number is told by the
  // caller.
  if (before.pages.length !== after.pages.length) return []
  const countIn = ({ things }: Seen, kind: string) => things.filter((each) => kindOf(each) === kind).length
  const told = Object.entries(kinds).flatMap(([kind, [en, de]]) => {
    // Going from three pictures to two is told as gone, from none to two as new, and from one to
    // two not at all.
    const [had, has] = [countIn(before, kind), countIn(after, kind)]
    if (had > has) return say(`Gone: ${en}.`, `Weg: ${de}.`)
    return had === 0 && has > 0 ? say(`There is ${en} now.`, `Es gibt jetzt ${de}.`) : []
  })
  const known = before.things.map(({ picture }) => picture)
  const isOther = after.things.some(({ name, picture }) => picture && name !== 'Logo' && !known.includes(picture))
  // Behind the words it takes the place of a line, which is no news.
  const hadOne = countIn(before, 'Picture') > 0 && countIn(before, 'Logo') === countIn(after, 'Logo')
  return isOther && hadOne && !isOtherwiseNew
    ? [say('There is another picture now.', 'Es gibt jetzt ein anderes Bild.')]
    : told
}
