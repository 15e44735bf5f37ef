import { contrast, lightness } from 'basics/colors'
import { dequal } from 'dequal'
import type { Translated } from '../../design/plan/DesignPlan'
import { colorName } from '../../design/plan/look/colorName'
import { placeOf, type Seen, type Thing } from './seen'
import type { Speech } from './speech'
import type { Topics } from './tell'

/** What people call things that are no texts. */
const kinds: Readonly<Record<string, Translated<string>>> = {
  Ground: { en: 'the background', de: 'der Hintergrund' },
  'One ground': { en: 'a background', de: 'ein Hintergrund' },
  Logo: { en: 'a logo', de: 'ein Logo' },
  Picture: { en: 'a picture', de: 'ein Bild' },
  Line: { en: 'a line', de: 'eine Linie' },
  Music: { en: 'music', de: 'Musik' },
  Voice: { en: 'a voice', de: 'eine Stimme' },
  Sound: { en: 'a sound', de: 'ein Geräusch' },
}
const shape: Translated<string> = { en: 'a shape', de: 'eine Form' }

const kindOf = ({ isGround, name, picture }: Thing): string =>
  isGround ? 'Ground' : picture && name !== 'Logo' ? 'Picture' : name

/** What is different about colours, letters, sizes, pictures and sounds: "Now red: “Jazz night”." */
export function tellLooks(before: Seen, after: Seen, speech: Speech, topics: Topics): readonly string[] {
  const { say, some, short } = speech
  const old = new Map(before.things.map((thing) => [placeOf(thing), thing]))
  const looks = new Map<string, Set<string>>()
  const grounds = after.things.flatMap((is) =>
    topics.isAboutLooks && is.isGround && is.color && is.color !== old.get(placeOf(is))?.color
      ? [colorName(is.color)]
      : [],
  )
  for (const is of after.things) {
    const { en, de } = kinds[is.isGround && after.pages.length > 1 ? 'One ground' : kindOf(is)] ?? shape
    const was = old.get(placeOf(is)) ?? is
    // Words on another ground have another ink, which is no news; of several pages their grounds say enough.
    const isToldBy = grounds.length > 1 || (grounds.length > 0 && is.text)
    for (const look of looksOf(isToldBy ? { ...was, color: is.color } : was, is, topics))
      looks.set(
        say(look.en, look.de),
        (looks.get(say(look.en, look.de)) ?? new Set()).add(is.text ? short(is.text) : say(en, de)),
      )
  }
  const all = [...looks.keys()]
  const told = [...looks].map(([look, things]) =>
    say(`Now ${look}: ${some(things)}.`, `Jetzt ${look}: ${some(things)}.`),
  )
  const shades = some(grounds.map(({ en, de }) => say(en, de)))
  return [
    ...(grounds.length > 1 ? [say(`The pages are now ${shades}.`, `Die Seiten sind jetzt ${shades}.`)] : []),
    ...(all.length > mostLooks
      ? [say(`Much is different now: ${some(all)}.`, `Vieles ist jetzt anders: ${some(all)}.`)]
      : told),
    ...tellParts(before, after, speech, all.length + grounds.length > 0),
  ]
}

const mostLooks = 3

/** In which ways a thing looks different by now. */
function looksOf(was: Thing, is: Thing, { isAboutSizes, isAboutLooks }: Topics): readonly Translated<string>[] {
  const [size, weight] = [is.size / was.size, (is.face?.weight ?? 0) - (was.face?.weight ?? 0)]
  const isSameFace = is.face?.family === was.face?.family && dequal(is.face?.files, was.face?.files)
  const all: readonly (readonly [isSo: boolean | undefined, en: string, de: string])[] = [
    [isAboutLooks && !isSameFace, `set in ${is.face?.family}`, `in ${is.face?.family}`],
    [isAboutSizes && size > 1.03, 'larger', 'größer'],
    [isAboutSizes && size < 0.97, 'smaller', 'kleiner'],
    [isAboutSizes && isSameFace && weight > 0, 'bolder', 'fetter'],
    [isAboutSizes && isSameFace && weight < 0, 'thinner', 'dünner'],
    [isAboutSizes && is.isItalic && !was.isItalic, 'in italics', 'kursiv'],
    [is.tones !== was.tones, 'in other tones', 'in anderen Tönen'],
  ]
  const color = isAboutLooks ? newColor(was.color, is.color) : undefined
  return [...(color ? [color] : []), ...all.flatMap(([isSo, en, de]) => (isSo ? { en, de } : []))]
}

/** Shades that nobody can tell from each other are no news. */
function newColor(was: string | undefined, is: string | undefined): Translated<string> | undefined {
  if (!was || !is) return undefined
  const now = colorName(is)
  if (colorName(was).en !== now.en) return now
  if (contrast(was, is) < 1.1) return undefined
  return lightness(is) < lightness(was) ? { en: 'darker', de: 'dunkler' } : { en: 'lighter', de: 'heller' }
}

/** What has come to the pages, or gone from them. */
function tellParts(before: Seen, after: Seen, { say }: Speech, isOtherwiseNew: boolean): readonly string[] {
  if (before.pages.length !== after.pages.length) return []
  const told = Object.entries(kinds).flatMap(([kind, { en, de }]) => {
    const [had = 0, has = 0] = [before, after].map(
      ({ things }) => things.filter((each) => kindOf(each) === kind).length,
    )
    if (had > has) return say(`Gone: ${en}.`, `Weg: ${de}.`)
    return had === 0 && has > 0 ? say(`There is ${en} now.`, `Es gibt jetzt ${de}.`) : []
  })
  const known = before.things.map(({ picture }) => picture)
  const isOther = after.things.some(({ name, picture }) => picture && name !== 'Logo' && !known.includes(picture))
  return isOther && told.length === 0 && !isOtherwiseNew
    ? [say('There is another picture now.', 'Es gibt jetzt ein anderes Bild.')]
    : told
}
