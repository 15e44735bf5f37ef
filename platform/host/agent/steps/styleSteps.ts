/*
 * Reads a person's message and files into a style and keeps the tab's progress up to date
 * meanwhile. `openSources` lists the sources in the progress, `readSource` marks what is being
 * read, `fillPart` reads one part and stores the result, and `tellStyle` sums it up and closes the
 * progress. The progress is shared state: `fillPart` picks its files by the sources listed there,
 * so they have to be opened first. Most steps change the design at once; `fillPart` does its slow
 * work beforehand and returns the change to apply.
 */
import { randomUUID } from 'node:crypto'
import type { StyleDocument, StyleProgress } from 'renderer/bridge'
import { countLabel } from 'renderer/rules'
import { withTab } from '../../store/changes'
import { type Draft, found } from '../../store/Draft'
import type { StoredDesign, StoredStyle } from '../../store/records'
import { withFacts } from '../../styles/edits/styleFacts'
import { type Material, materialOf, unreadAmong } from '../../styles/reading/Material'
import { messageSheet } from '../../styles/reading/messageSheet'
import { unnamed } from '../../styles/reading/nameIn'
import { foundParts, type StylePart } from '../../styles/reading/parts'
import { readPart } from '../../styles/reading/readParts'
import { saysTypefaces } from '../../styles/reading/readTypography'
import { StyleFolder } from '../../styles/StyleFolder'
import { openQuestions } from '../../styles/styleAnswers'
import { speechIn } from '../answers/speech'
import type { StepTable, Workshop } from '../performStep'
import { awaitPerson, saying, telling } from '../turns'
import { atOnce, turnTab } from './designNow'

/**
 * Typed over all of `StylePart`, so a new part doesn't compile until it has a line here.
 */
const activities: Readonly<Record<StylePart, string>> = {
  logo: 'Finding the logos',
  colors: 'Collecting the colors',
  typography: 'Reading the typography',
  imagery: 'Looking at the pictures',
}

/** As the window calls a design that begins without words. */
const untitled = 'Untitled design'

/** How sources are read into a style: one after the other, then part by part, so that one sees it fill in. */
export const styleSteps = {
  nameStyle: atOnce((design, { name }, draft) => {
    const { name: now, document } = styleOf(design, draft)
    // Line breaks and runs of spaces are flattened before comparing. With the message “Brand for
    // our bakery”, a style called “Brand for…” counts as not yet named, because the message begins
    // with the name once its ellipsis is cut off.
    const said = design.messages.findLast(({ role }) => role === 'user')?.content ?? ''
    // Until then it is called like the beginning of its first message.
    const isOpen = now === unnamed || (said.replace(/\s+/g, ' ').trim() || untitled).startsWith(now.replace(/…$/, ''))
    // A name stays if the person named the design, or if a named style already has parts that were
    // read. Otherwise a later message that happens to begin with the name would rename a finished
    // style.
    const isKnown = design.isNamed || (now !== unnamed && Object.keys(foundParts(document)).length > 0)
    return isOpen && !isKnown ? renamed(design, name ?? unnamed, draft) : design
  }),

  askName: atOnce((design, { names }, draft) => {
    // Asks just while the style has no name; otherwise the design passes through unchanged.
    if (styleOf(design, draft).name !== unnamed) return design
    const question = { id: 'name', title: 'What is the brand called?', options: [...new Set(names)] }
    return awaitPerson(
      { ...design, questionnaire: { id: randomUUID(), questions: [question] } },
      'questions',
      'Finished',
    )
  }),

  openSources: atOnce((design, { sources }, draft) =>
    withProgress(design, {
      extracting: true,
      finished: false,
      parts: foundParts(styleOf(design, draft).document),
      sources: sources.map((source, index) => ({ ...source, reading: index === 0 })),
    }),
  ),

  readSource: atOnce((design, { source, part }) => {
    // A part that was found earlier stays found while it is read again; any other is marked as
    // being read. Of the sources, the one with the given id is marked and the rest are unmarked.
    const parts = progressOf(design).parts ?? {}
    return withProgress(design, {
      activity: part ? activities[part] : '',
      parts: part && parts[part] !== 'found' ? { ...parts, [part]: 'reading' } : parts,
      sources: sourcesOf(design).map((each) => ({ ...each, reading: each.id === source })),
    })
  }),

  // The reading runs before the returned function is called. That function takes progress and
  // style from the design and draft it is given, not from those the reading began with, so just
  // the document is replaced.
  fillPart: async ({ part }, workshop) => {
    const { document, note } = await filledStyle(workshop, part)
    return (design, draft) => {
      putDocument(draft, styleOf(design, draft), document)
      // The order of the spreads matters: the part just read is reset first, then found parts are
      // laid over it. So a part in which nothing was found doesn't remain at “reading”.
      const parts = { ...progressOf(design).parts, [part]: '', ...foundParts(document) }
      const filled = withProgress(design, { parts })
      return note ? saying(filled, note) : filled
    }
  },

  tellStyle: atOnce((design, _, draft) => {
    const { name, document } = styleOf(design, draft)
    const id = design.turn?.id
    // Open questions and missing fonts each become an item of their own after the summary, and are
    // left out when there are none. Their ids come from the turn's id.
    const questions = openQuestions(document)
    const fonts = document.missingFonts
    return telling(
      withProgress(design, notReading),
      { type: 'text', text: whatWasRead(name, document) },
      ...(questions.length ? [{ type: 'styleQuestions', id: `${id}:questions`, questions } as const] : []),
      ...(fonts.length ? [{ type: 'styleFonts', id: `${id}:fonts`, fonts } as const] : []),
    )
  }),
} satisfies Partial<StepTable>

/**
 * Keeps three names in step: that of the style, the title of the design and the document name of
 * its tab.
 */
export function renamed(design: StoredDesign, name: string, draft: Draft): StoredDesign {
  draft.putStyle({ ...styleOf(design, draft), name })
  return withTab({ ...design, title: name }, turnTab(design).id, { documentName: name })
}

/** The style's own document says from now on what it has. */
const notReading: StyleProgress = { finished: true, extracting: false, sources: [] }

const styleOf = (design: StoredDesign, draft: Draft) => draft.style(turnTab(design).styleId ?? '')
const progressOf = (design: StoredDesign): StyleProgress => turnTab(design).styleProgress ?? {}
const sourcesOf = (design: StoredDesign) => progressOf(design).sources ?? []

/**
 * Merges one level deep: fields that `change` doesn't mention stay, but `parts` and `sources` are
 * replaced whole. Whoever changes a single part has to spread the others in.
 */
const withProgress = (design: StoredDesign, change: StyleProgress): StoredDesign =>
  withTab(design, turnTab(design).id, { styleProgress: { ...progressOf(design), ...change } })

export function putDocument(draft: Draft, style: StoredStyle, document: StyleDocument): void {
  // Compares by reference, so an equal copy is still written. The time grows with each write even
  // if the clock stands still or goes back: after 1000, a clock at 990 gives 1001.
  if (document !== style.document)
    draft.putStyle({ ...style, document, updatedAt: Math.max(Date.now(), style.updatedAt + 1) })
}

/** Nobody else changes the style meanwhile: the window lets no one edit it while it is read. */
async function filledStyle({ design, store }: Workshop, part: StylePart) {
  const styleId = turnTab(design).styleId ?? ''
  // The whole document is read here and put back whole by `fillPart`. Parts therefore have to be
  // filled one after the other; two at the same time would overwrite each other's result.
  const { document } = found(store.records.styles.get(styleId), 'style')
  // Just attachments that the progress lists as sources are read; others of the design are left
  // out.
  const ids = sourcesOf(design).map(({ id }) => id)
  const sent = design.attachments.filter(({ id }) => ids.includes(id))
  // What the person wrote last is a source as well, and comes before the files.
  const words = messageSheet(design.messages.findLast(({ role }) => role === 'user')?.content ?? '')
  const material: readonly Material[] = [
    ...(words ? [{ name: 'Your message', path: '', kind: 'text', words } as const] : []),
    ...(await materialOf(sent, (file) => store.filePath({ design: design.id }, file))),
  ]
  const folder = new StyleFolder(store, styleId)
  const read = await readPart[part](document, material, folder)
  // Notes belong to typography alone, so that unread files are mentioned once and not with each
  // part.
  if (part !== 'typography') return { document: withFacts(read) }
  const unread = await unreadAmong(sent, material)
  const notes = [
    unread.length > 0 &&
      `I can’t read ${speechIn('en').list(unread)}. Tell me in words what the style should take from it.`,
    await noteOnType(document, read, material),
  ]
  // Without notes there is nothing to join, and `fillPart` then says nothing.
  return { document: withFacts(read), note: notes.filter(Boolean).join('\n\n') }
}

/**
 * Compares the style before and after the reading. If it had no fonts and no source names any, the
 * fonts it has now weren't asked for, and the person is told which they are.
 */
async function noteOnType(
  before: StyleDocument,
  { fonts, textStyles }: StyleDocument,
  material: readonly Material[],
): Promise<string | undefined> {
  const { list } = speechIn('en')
  if (!before.fonts.length && !(await saysTypefaces(material)))
    return `No source names a typeface, so the style begins with ${list(fonts.map(({ family }) => family))}. Choose others under Typography.`
  const known = before.fonts.map(({ family }) => family)
  // New by its family, and no text style points to its face. This is told just where the style had
  // text styles before, as the check below demands.
  const unused = fonts.filter(
    ({ face, family }) => !known.includes(family) && textStyles.every(({ font }) => font !== face),
  )
  if (!before.textStyles.length || !unused.length) return undefined
  const names = list(unused.map(({ family }) => family))
  return `No text is set in ${names} yet. Tell me whether headlines or text should be, or choose it under Typography.`
}

function whatWasRead(name: string, { logo, swatches, fonts, imagery }: StyleDocument): string {
  const told = [
    [logo.logos.length, 'logo'],
    [swatches.length, 'color'],
    [new Set(fonts.map(({ family }) => family)).size, 'typeface'],
    [imagery?.images.length ?? 0, 'picture'],
  ] as const
  // Counts of zero are dropped. Typefaces are counted by family, so three fonts of one family are
  // one typeface.
  const found = told.flatMap(([count, one]) => (count > 0 ? countLabel(count, one) : []))
  return `**${name}** now has ${speechIn('en').list(found) || 'nothing yet'}. Click anything on the style canvas to change it there.`
}
