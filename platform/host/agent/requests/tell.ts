import type { PageLayout, TextBlock } from '../../design/PageLayout'
import type { Language } from '../../design/plan/DesignPlan'
import { plain } from '../../design/scene/texts'
import { colorName } from './colorName'
import type { Seen } from './seen'

/** Says what is different about a design, from looking at it before and after. */
export function tell(before: Seen, after: Seen, language: Language, isAboutSizes: boolean): readonly string[] {
  const say = (en: string, de: string) => (language === 'de' ? de : en)
  const quoted = (text: string) => say(`“${text}”`, `„${text}“`)
  const told: string[] = []

  const [old, now] = [rowsIn(before), rowsIn(after)]
  const more = after.pages.length - before.pages.length
  if (more > 0)
    told.push(
      say(
        more === 1 ? 'There is one page more.' : `There are ${more} pages more.`,
        more === 1 ? 'Es gibt eine Seite mehr.' : `Es gibt ${more} Seiten mehr.`,
      ),
    )
  if (more < 0)
    told.push(
      say(
        more === -1 ? 'One page is gone.' : `${-more} pages are gone.`,
        more === -1 ? 'Eine Seite ist weg.' : `${-more} Seiten sind weg.`,
      ),
    )
  const gone = new Set(
    before.pages.map(({ name }) => name).filter((name) => !after.pages.some((page) => page.name === name)),
  )
  const texts = new Set<string>()
  for (const key of new Set([...old.keys(), ...now.keys()])) {
    const [was, is] = [old.get(key), now.get(key)]
    if (was?.text === is?.text || (was && gone.has(was.page))) continue
    if (was && is) texts.add(changed(was.text, is.text, quoted, say))
    else if (is) texts.add(say(`${quoted(is.text)} stands on it now.`, `Neu ist ${quoted(is.text)}.`))
    else if (was) texts.add(say(`${quoted(was.text)} is gone.`, `${quoted(was.text)} ist weg.`))
  }
  told.push(...[...texts].slice(0, mostTexts))
  if (texts.size > mostTexts)
    told.push(
      say(
        `${texts.size - mostTexts} more texts are different, too.`,
        `Auch ${texts.size - mostTexts} weitere Texte sind anders.`,
      ),
    )

  told.push(...colorsTold(before, after, say, quoted))

  const families = (seen: Seen) => new Set(textsIn(seen).map(({ face }) => face.family))
  const fresh = [...families(after)].filter((family) => !families(before).has(family))
  const isSet = textsIn(after).some(({ face, size }) => fresh.includes(face.family) && size > 0)
  if (isSet)
    told.push(say(`Letters are set in ${fresh.join(' and ')} now.`, `Gesetzt ist es jetzt in ${fresh.join(' und ')}.`))

  if (isAboutSizes) told.push(...sizesTold(before, after, say, quoted))
  told.push(...picturesTold(before, after, told.length > 0 && colorsTold(before, after, say, quoted).length > 0, say))

  for (const [tone, [brighter, darker]] of Object.entries(toneWords)) {
    const step = (after.tones[tone] ?? 0) - (before.tones[tone] ?? 0)
    if (step !== 0)
      told.push(
        say(
          `Its pictures are ${(step > 0 ? brighter : darker)[0]} now.`,
          `Die Bilder sind jetzt ${(step > 0 ? brighter : darker)[1]}.`,
        ),
      )
  }
  if (after.seconds !== before.seconds)
    told.push(say(`The film takes ${after.seconds} seconds now.`, `Der Film dauert jetzt ${after.seconds} Sekunden.`))
  for (const [name, [en, de]] of Object.entries(soundWords)) {
    const [had, has] = [before, after].map(({ sounds }) => sounds.includes(name))
    if (has && !had) told.push(say(`There is ${en} now.`, `Es gibt jetzt ${de}.`))
    if (had && !has) told.push(say(`There is no ${en} any more.`, `${de} gibt es nicht mehr.`))
  }
  if (after.notes > 0 && before.notes === 0)
    told.push(say('Each slide has notes for the speaker now.', 'Zu jeder Folie gibt es jetzt Notizen.'))
  if (after.notes < before.notes)
    told.push(say('The speaker notes are gone, but for your own.', 'Die Notizen sind weg, bis auf deine eigenen.'))
  return told
}

type Say = (en: string, de: string) => string

const mostTexts = 4

const toneWords: Readonly<Record<string, readonly [more: readonly [string, string], less: readonly [string, string]]>> =
  {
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

const soundWords: Readonly<Record<string, readonly [string, string]>> = {
  Music: ['music', 'Musik'],
  Voice: ['voice', 'eine Stimme'],
  Sound: ['sound', 'ein Geräusch'],
}

const textsIn = ({ pages }: Seen): readonly TextBlock[] =>
  pages.flatMap(({ blocks }) => blocks.flatMap((block) => (block.kind === 'text' ? [block] : [])))

interface Row {
  readonly page: string
  readonly text: string
}

/** What stands on the pages, with a dish and its price as one. */
function rowsIn({ pages }: Seen): ReadonlyMap<string, Row> {
  const rows = new Map<string, Row>()
  for (const { name: page, blocks } of pages)
    for (const block of blocks) {
      if (block.kind !== 'text') continue
      const key = `${page}/${block.name.replace('Value', 'Text')}`
      const former = rows.get(key)?.text
      const text = plain(block.text)
      const isTime = block.name.startsWith('Value') && block.align === 'left'
      if (text) rows.set(key, { page, text: former ? (isTime ? `${text} ${former}` : `${former} ${text}`) : text })
    }
  return rows
}

const longest = 44

/** Short texts are said whole, of longer ones the words that are different. */
function changed(was: string, is: string, quoted: (text: string) => string, say: Say): string {
  const [old, now] = [was.split(' '), is.split(' ')]
  let start = 0
  while (start < Math.min(old.length, now.length) - 1 && old[start] === now[start]) start++
  let end = 0
  while (end < Math.min(old.length, now.length) - start - 1 && old.at(-1 - end) === now.at(-1 - end)) end++
  const part = (words: readonly string[]) => words.slice(Math.max(0, start - 1), words.length - end).join(' ')
  const isShort = was.length <= longest && is.length <= longest
  const [from, to] = isShort ? [was, is] : [part(old), part(now)]
  return say(`${quoted(from)} is now ${quoted(to)}.`, `Aus ${quoted(from)} ist ${quoted(to)} geworden.`)
}

type Painted = { readonly name: string; readonly color: string; readonly text?: string; readonly isGround?: boolean }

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

function colorsTold(before: Seen, after: Seen, say: Say, quoted: (text: string) => string): readonly string[] {
  const [old, now] = [paintedIn(before), paintedIn(after)]
  const known = [...now].filter(([key]) => old.has(key))
  const different = known.flatMap(([key, is]) =>
    old.get(key)!.color.toLowerCase() !== is.color.toLowerCase() ? [is] : [],
  )
  if (different.length === 0) return []
  const named = (color: string) => say(colorName(color).en, colorName(color).de)
  const [ground] = different.filter(({ isGround }) => isGround)
  const texts = different.filter(({ text }) => text)
  if (different.length > known.length / 2 && different.length > 2) {
    const shown = [...new Set(different.map(({ color }) => named(color)))].slice(0, 3)
    return [
      say(
        `The colours are different now: ${listed(shown, 'and')}.`,
        `Die Farben sind jetzt anders: ${listed(shown, 'und')}.`,
      ),
    ]
  }
  if (ground) return [say(`The ground is ${named(ground.color)} now.`, `Der Grund ist jetzt ${named(ground.color)}.`)]
  if (texts.length > 0 && texts.length < 3)
    return texts.map(({ text = '', color }) =>
      say(`${quoted(text)} is ${named(color)} now.`, `${quoted(text)} ist jetzt ${named(color)}.`),
    )
  const [first] = different
  return [
    texts.length > 0
      ? say(`The text is ${named(texts[0].color)} now.`, `Der Text ist jetzt ${named(texts[0].color)}.`)
      : say(
          `What is called “${first.name}” is ${named(first.color)} now.`,
          `Was „${first.name}“ heißt, ist jetzt ${named(first.color)}.`,
        ),
  ]
}

export const listed = (words: readonly string[], and: string): string =>
  words.length > 1 ? `${words.slice(0, -1).join(', ')} ${and} ${words.at(-1)}` : words.join()

function sizesTold(before: Seen, after: Seen, say: Say, quoted: (text: string) => string): readonly string[] {
  const sizes = (pages: readonly PageLayout[]) =>
    new Map(
      pages.flatMap(({ name: page, blocks }) =>
        blocks.map(
          (block) =>
            [`${page}/${block.name}`, { block, size: block.kind === 'text' ? block.size : block.width }] as const,
        ),
      ),
    )
  const old = sizes(before.pages)
  const different = [...sizes(after.pages)].flatMap(([key, { block, size }]) => {
    const was = old.get(key)
    return was && Math.abs(size / was.size - 1) > 0.03 ? [{ block, isLarger: size > was.size }] : []
  })
  const texts = different.filter(({ block }) => block.kind === 'text')
  const told = texts.length > 0 ? texts : different
  return [true, false].flatMap((isLarger) => {
    const those = told.filter((each) => each.isLarger === isLarger)
    const names = [
      ...new Set(
        those.map(({ block }) =>
          block.kind === 'text' ? quoted(plain(block.text)) : say(`the ${block.name.toLowerCase()}`, `„${block.name}“`),
        ),
      ),
    ]
    if (names.length === 0) return []
    const [en, de] = isLarger ? ['larger', 'größer'] : ['smaller', 'kleiner']
    if (names.length > 3)
      return [say(`${names.length} texts are ${en} now.`, `${names.length} Texte sind jetzt ${de}.`)]
    const many = names.length > 1
    const list = listed(names, say('and', 'und'))
    return [
      say(
        `${list.charAt(0).toUpperCase()}${list.slice(1)} ${many ? 'are' : 'is'} ${en} now.`,
        `${list} ${many ? 'sind' : 'ist'} jetzt ${de}.`,
      ),
    ]
  })
}

function picturesTold(before: Seen, after: Seen, isRecolored: boolean, say: Say): readonly string[] {
  const pictures = ({ pages }: Seen) =>
    pages.flatMap(({ blocks }) => blocks.flatMap((block) => (block.kind === 'picture' ? [block] : [])))
  const [old, now] = [pictures(before), pictures(after)]
  const isLogo = ({ name }: { readonly name: string }) => name === 'Logo'
  const [hadLogo, hasLogo] = [old.some(isLogo), now.some(isLogo)]
  if (hadLogo !== hasLogo)
    return [
      hasLogo
        ? say('The logo stands on it now.', 'Das Logo steht jetzt darauf.')
        : say('The logo is gone.', 'Das Logo ist weg.'),
    ]
  if (now.length < old.length && before.pages.length === after.pages.length)
    return [say('The picture is gone.', 'Das Bild ist weg.')]
  const files = new Set(old.map(({ file }) => file))
  const isNew = now.some((picture) => !isLogo(picture) && !files.has(picture.file))
  const isMoved = !isNew && old.length === now.length && old.some(({ file }, index) => file !== now[index].file)
  if (isNew && !isRecolored && before.pages.length === after.pages.length)
    return [say('There is another picture now.', 'Es gibt jetzt ein anderes Bild.')]
  return isMoved ? [say('The other picture stands there now.', 'Dort steht jetzt das andere Bild.')] : []
}
