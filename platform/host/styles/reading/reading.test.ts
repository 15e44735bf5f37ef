/*
 * Checks how words, style sheets, drawings and attached files become a style. The tests of single
 * readers hand text straight to them: messageSheet rewrites a message as style sheet text, which
 * typefacesIn then reads like a real sheet. The others open a test window, reopen a provider,
 * create a brand and send a message, then look at the brand through its snapshot or brandOpen. In
 * those the order matters: models have to be listed before a send names one, and results are read
 * after a wait for the state that they depend on.
 */
import { writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { inkedPicture } from '../../server/files/inkedPicture'
import { openTestWindow, testFolder } from '../../testing/testHost'
import { closestMatch } from '../fonts/fontCatalogue'
import { colorsIn } from './colorsIn'
import { messageSheet } from './messageSheet'
import { nameIn } from './nameIn'
import { typefacesIn } from './typefacesIn'

// Names come from custom properties, without a prefix such as “brand-color”. A colour that no
// property names has an undefined name.
test('colours are read from drawings and style sheets, with the names that these give them', () => {
  // The sheet sets traps: #face and #fade are made of hex digits, but stand here as a selector, a
  // link and the target of a url, so they mustn't be counted as colours.
  const sheet = `
    :root { --brand-color-night-water: #0E2B3A; --sun: rgb(242, 160, 61) }
    #face { color: var(--sun); background: url(#fade); border: 1px solid #abc }
    a:hover { color: var(--sun) }
    <a href="#face"><path fill="#abc" stroke="none"/>`
  // The most used comes first. The sun has 3 uses, its declaration and two var(--sun); #abc has 2,
  // one in the border and one in the fill, and is written out as #aabbcc.
  expect(colorsIn(sheet)).toEqual([
    { hex: '#f2a03d', uses: 3, name: 'Sun' },
    { hex: '#aabbcc', uses: 2, name: undefined },
    { hex: '#0e2b3a', uses: 1, name: 'Night water' },
  ])
})

// Guards against patterns that start over at every position of a long text, where the time would
// grow with the square of the length.
test('no drawing and no style sheet takes longer than its length', () => {
  // Whatever else the machine does counts for nothing.
  const start = process.cpuUsage()
  // Most of these are beginnings without an end, so that a pattern looks far ahead for a close
  // that never comes.
  for (const part of [
    'a',
    ' ',
    'fill= ',
    'fill=rgb(',
    '<svg ',
    '<g ',
    '<path ',
    'rgb(1 ',
    '--a:#fff;',
    'a:',
    'a{',
    'font-family:',
    'Aa ',
    'in A',
  ]) {
    // repeat cuts off fractions, so a part of 6 characters comes 33,333 times and all texts are
    // about equally long.
    const text = `fill=${part.repeat(200_000 / part.length)}`
    colorsIn(text)
    typefacesIn(text)
    messageSheet(text)
    nameIn(text)
    inkedPicture(Buffer.from(text), 'svg', '#000000')
  }
  // cpuUsage counts in microseconds, so this is 3 seconds of computing for all the texts together.
  expect(process.cpuUsage(start).user / 1000).toBeLessThan(3000)
})

test.each([
  ['https://www.aldersea.com/ferries', 'Aldersea'],
  ['blue-harbour.co.uk', 'Blue harbour'],
  ['Aldersea, the ferries between the islands: https://aldersea.com', 'Aldersea'],
])('a style that begins with “%s” is called %s', async (title, name) => {
  const window = await openTestWindow()
  // The send below names a model by its key, so the wait for the list of models has to come first.
  await window.invoke('connect', { provider: 'claude', action: 'reopen' })
  await window.until(({ providers }) => providers.models.length > 0)
  const { id, workingTabId: tabId } = await window.invoke('create', { title, kind: 'brand' })
  await window.invoke('send', { id, tabId, revision: 0, text: title, modelKey: 'claude:sonnet' })
  await window.until(({ active, busy }) => !busy && active?.messages?.at(-1)?.progress?.finishedAt)
  expect(window.snapshot.brands!.map((style) => style.name)).toContain(name)
})

// A colour word is a name when it is the whole message, as “Orange” is, but not in a list of
// colours. A trade such as “Bäckerei” needs a proper name beside it.
test.each([
  ['Style for the Gaz theatre: violet #5b2a86', 'Gaz theatre'],
  ['Stil für unsere Bäckerei Molen, Farben braun #5a3420', 'Bäckerei Molen'],
  ['Wir sind Weiss & Co, ein Büro', 'Weiss & Co'],
  ['Orange', 'Orange'],
  // Colours, things and requests name nobody.
  ['Violet #5b2a86 and gold', undefined],
  ['Navy, sand', undefined],
  ['Stil für unsere Bäckerei', undefined],
  ['The logo is weiss-logo.svg', undefined],
])('“%s” calls the style %s', (message, name) => {
  expect(nameIn(message)).toBe(name)
})

test('a style whose name is in doubt is asked for it, and what isn’t there is named', async () => {
  const window = await openTestWindow()
  await window.invoke('connect', { provider: 'claude', action: 'reopen' })
  await window.until(({ providers }) => providers.models.length > 0)
  const text = 'Violet #5b2a86. The logo is weiss-logo.svg'
  const { id, workingTabId: tabId } = await window.invoke('create', { title: text, kind: 'brand' })
  await window.invoke('send', { id, tabId, revision: 0, text, modelKey: 'claude:sonnet' })
  // This waits for the questionnaire and not for a finished answer, because the name is still open
  // at this point.
  const { active } = await window.until(({ active }) => !!active?.questionnaire)
  expect(JSON.stringify(active!.messages!.at(-1))).toContain('I don’t have weiss-logo.svg yet')
  const { canvas } = await window.invoke('brandOpen', { id: active!.brandKitId! })
  // A logo that is merely mentioned leaves no trace in the style: no logo entry and no imagery.
  expect([canvas!.logo.logos, canvas!.imagery]).toEqual([[], null])
  await window.invoke('answerQuestionnaire', {
    id,
    questionnaireId: active!.questionnaire!.id,
    answers: { name: 'Weiss' },
  })
  // The wait is itself the check that the answer under “name” has reached the brand.
  await window.until(({ brands }) => brands!.at(-1)!.name === 'Weiss')
})

// A name may stand before or after its colour, and one with a stated use becomes a plain “color”
// without a name. In the last case the RGB line counts: 62, 110 and 60 are 3e, 6e and 3c in hex.
test.each([
  ['#B4532A terracotta, #FFF6E5 cream and #2B1D14 for text', '--terracotta: #B4532A;--cream: #FFF6E5;color: #2B1D14;'],
  ['sand #F2E8D5 olive #4A5D23', '--sand: #F2E8D5;--olive: #4A5D23;'],
  ['Leaf\nPantone 7743 C\nCMYK 60 0 80 50\nRGB 62 110 60', '--Leaf: #3e6e3c;'],
])('in “%s” each colour has its own name', (message, sheet) => {
  // Line breaks are taken out, so the expected sheets say nothing about where they fall.
  expect(messageSheet(message).replaceAll('\n', '')).toBe(sheet)
})

/**
 * Writes a typeface as one line: the family, then its faces, each followed by its weight if it has
 * one. Gotham for both faces with a weight of 700 for headlines gives “Gotham display 700 body”.
 */
const typefacesFor = (sheet: string) =>
  typefacesIn(sheet).map(({ family, faces, weights }) =>
    [family, ...faces.map((face) => [face, weights[face]].filter(Boolean).join(' '))].join(' '),
  )

// A weight in the name moves to the face it was said of, so “Gotham Bold” and “Gotham” are one
// family. Typefaces that are named for nothing have no face, and colours, letter case and
// languages after “in” are no typefaces.
test.each([
  ['Text in Lato, headlines in Fraunces', ['Lato body', 'Fraunces display']],
  ['Überschriften in Fraunces, Text in Inter', ['Fraunces display', 'Inter body']],
  ['Montserrat for headlines and Lato for the text', ['Montserrat display', 'Lato body']],
  ['Headlines in bebas neue, our red is #ff0000 now', ['Bebas Neue display']],
  ['Use Gotham Bold for headlines and Gotham for the text', ['Gotham display 700 body']],
  ['Headlines and text in Univers LT', ['Univers LT display body']],
  ['Our fonts are Proxima Nova and Source Sans 3', ['Proxima Nova', 'Source Sans 3']],
  ['Überschriften in Rot, Texte in Großbuchstaben, the texts in English', []],
])('“%s” names %j', (message, typefaces) => {
  expect(typefacesFor(messageSheet(message))).toEqual(typefaces)
})

test('a style sheet says which typeface is for headlines, wherever its rule stands', () => {
  const sheet = `
    @font-face { font-family: "Salt"; src: url(salt.woff2) }
    body { color: #111; font-family: 'Salt', Georgia, serif }
    /* p */ @media print { h1, .title { font-family: Pier; font-weight: 800 } }
    code { font-family: monospace }`
  expect(typefacesFor(sheet)).toEqual(['Salt body', 'Pier display 800'])
})

// Salt gets two different answers, so there the names after it decide; for Gotham and Gotham
// Narrow it is a word in the name itself.
test.each([
  ['Tiempos Headline', '', 'Fraunces'],
  ['Salt', 'Georgia, serif', 'Fraunces'],
  ['Salt', 'Helvetica, sans-serif', 'DM Sans'],
  ['Gotham Narrow', '', 'Bebas Neue'],
  ['Courier Prime', '', 'JetBrains Mono'],
  ['Gotham', '', 'DM Sans'],
])('what comes closest to %s, %s is %s', (family, others, match) => {
  expect(closestMatch(family, others)).toBe(match)
})

test('a message without files can name the colours and typefaces of a style, and renaming its conversation renames it', async () => {
  const window = await openTestWindow()
  await window.invoke('connect', { provider: 'claude', action: 'reopen' })
  await window.until(({ providers }) => providers.models.length > 0)
  const text =
    'A style for our studio Aldersea: primary colour #B3123F, sand #F2E8D5. Headlines in Bebas Neue, text in Gotham.'
  const { id, workingTabId: tabId } = await window.invoke('create', {
    title: 'A style for our studio Aldersea',
    kind: 'brand',
  })
  await window.invoke('send', { id, tabId, revision: 0, text, modelKey: 'claude:sonnet' })
  const { active } = await window.until(({ active, busy }) => !busy && active?.messages?.at(-1)?.progress?.finishedAt)
  const { canvas } = await window.invoke('brandOpen', { id: active!.brandKitId! })
  // “Primary colour” is a use and no name, so colorName finds one: #B3123F lies at about 343
  // degrees, past the last limit of 338, and so wraps round to Red.
  expect(canvas!.swatches.map(({ name, hex }) => `${name} ${hex}`)).toEqual(['Red #b3123f', 'Sand #f2e8d5'])
  // Gotham keeps its own name here, even if another typeface stands in for it.
  expect(canvas!.fonts.map(({ family, face }) => `${family}: ${face}`)).toEqual(['Bebas Neue: display', 'Gotham: body'])

  // The style has its texts by now, so this message changes their typefaces instead of making the
  // usual texts anew.
  const change = 'Text in Fraunces, headlines in Lato'
  await window.invoke('send', { id, tabId, revision: 0, text: change, modelKey: 'claude:sonnet' })
  // Two messages and two answers make 4. Without the count, the finished first answer could end
  // the wait too early.
  await window.until(
    ({ active, busy }) => !busy && active?.messages?.length === 4 && active.messages.at(-1)?.progress?.finishedAt,
  )
  const changed = (await window.invoke('brandOpen', { id: active!.brandKitId! })).canvas!
  // The eyebrow follows the typeface of the body, the quote that of the headlines.
  expect(changed.textStyles.map((text) => `${text.id} ${text.family}`)).toEqual([
    'eyebrow Fraunces',
    'display Lato',
    'heading Lato',
    'body Fraunces',
    'quote Lato',
  ])
  // What no text is set in any more isn't missed.
  expect(changed.missingFonts).toMatchObject([{ family: 'Lato', usedFor: ['Display', 'Heading', 'Quote'] }])

  // A function, because the snapshot has to be read again after the renaming.
  const names = () => window.snapshot.brands!.map(({ name }) => name)
  expect(names()?.at(-1)).toMatch(/Aldersea$/)
  await window.invoke('renameDesign', { id, title: 'Harbour' })
  expect(names()).toContain('Harbour')
})

/**
 * A wide shape in the given colour and a small cream square, which become the ink and the paper of
 * the light scheme.
 */
const drawing = (color: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="400" height="100"><path fill="${color}" d="M0 0h400v100z"/><path fill="#f7f3e8" d="M330 20h30v30h-30z"/></svg>`

test('what a person brings fills a style part by part; answers decide what the sources left open', async () => {
  const files = await testFolder()
  await writeFile(join(files, 'logo.svg'), drawing('#0b4f4a'))
  await writeFile(
    join(files, 'site.css'),
    'h1 { font-family: "Nobody’s Own"; color: #e4572e } p { font-family: Inter }',
  )
  const window = await openTestWindow({ filesFolder: files })
  await window.invoke('connect', { provider: 'claude', action: 'reopen' })
  await window.until(({ providers }) => providers.models.length > 0)
  const { id, workingTabId: tabId } = await window.invoke('create', { title: 'Ferry', kind: 'brand' })
  // A header with nothing after it, to stand for a PDF that can't be read.
  await writeFile(join(files, 'guidelines.pdf'), '%PDF-1.7')
  for (const name of ['logo.svg', 'site.css', 'guidelines.pdf'])
    await window.invoke('attachments', { operation: 'add', id, paths: [join(files, name)] })
  const rows = await window.invoke('attachments', { id })
  const attachments = rows.map((row) => ({ id: row.id, intent: 'reference' as const }))
  await window.invoke('send', { id, tabId, revision: 0, text: 'Our ferry', modelKey: 'claude:sonnet', attachments })
  const { active } = await window.until(({ active, busy }) => !busy && active?.messages?.at(-1)?.progress?.finishedAt)

  // Gathers the progress from every push, since the last state alone wouldn't show the steps in
  // between.
  const seen = window.pushes.flatMap(({ styleProgress }) => Object.values(styleProgress?.[id] ?? {}))
  // The Set keeps the order of first sight, so this also proves that the sources are read in the
  // order they were attached.
  expect([...new Set(seen.flatMap(({ sources }) => sources?.find(({ reading }) => reading)?.label ?? []))]).toEqual([
    'logo.svg',
    'site.css',
    'guidelines.pdf',
  ])
  // The first, empty entry is progress without any parts yet. The last ends in a space because
  // imagery has no state: nothing was found for it.
  expect([
    ...new Set(
      seen.map(({ parts }) =>
        Object.entries(parts ?? {})
          .map((part) => part.join(' '))
          .join(),
      ),
    ),
  ]).toEqual([
    '',
    'logo reading',
    'logo found',
    'logo found,colors reading',
    'logo found,colors found',
    'logo found,colors found,typography reading',
    'logo found,colors found,typography found',
    'logo found,colors found,typography found,imagery reading',
    'logo found,colors found,typography found,imagery ',
  ])

  expect(JSON.stringify(active!.messages!.at(-1))).toContain('I can’t read guidelines.pdf.')

  const styleId = active!.brandKitId!
  const style = async () => (await window.invoke('brandOpen', { id: styleId })).canvas!
  const read = await style()
  // The cream passes the contrast that paper needs and the green that of ink, which leaves the
  // orange of the h1 as the accent.
  expect(read.schemes).toEqual([
    { id: 'light', colors: { background: '#f7f3e8', foreground: '#0b4f4a', accent: '#e4572e' } },
  ])
  expect(read.logo.logos).toMatchObject([{ kind: 'wordmark', primary: true, readableOn: ['light'] }])
  // No catalogue has the typeface of the h1, so it stays in the style as missing, with a match in
  // use.
  expect(read.fonts).toMatchObject([
    { face: 'display', family: 'Nobody’s Own', missing: true, match: { family: 'DM Sans', use: true } },
    { face: 'body', family: 'Inter', missing: false },
  ])

  const card = active!.messages!.at(-1)!.timeline!.find((item) => item.type === 'styleQuestions')!
  // Both are open: the sources gave a light scheme alone and said nothing of full stops.
  expect(card.questions.map((question) => question.id)).toEqual(['darkScheme', 'fullStop'])
  await window.invoke('answerStyleQuestions', { id, cardId: card.id, answers: { darkScheme: 'yes', fullStop: 'no' } })
  await window.until(({ active, busy }) => !busy && active?.messages?.at(-1)?.relay === undefined)
  // The sizes below are 16 times the ratio of each usual text, such as 16 × 3.6 = 57.6 for
  // display. The eyebrow states no ratio there, so any number will do.
  const decided = await style()
  // Paper and ink change places in the dark scheme, so the green is now the background.
  expect(decided.schemes[1]).toMatchObject({ id: 'dark', requested: true, colors: { background: '#0b4f4a' } })
  expect(decided.textStyles.find((text) => text.id === 'display')?.details?.writing?.fullStop).toBe(false)
  // A text without a size can't be placed in a design.
  expect(decided.textStyles.map(({ id, size }) => [id, size])).toEqual([
    ['eyebrow', expect.any(Number)],
    ['display', 57.6],
    ['heading', 28.8],
    ['body', 16],
    ['quote', 24],
  ])
})
