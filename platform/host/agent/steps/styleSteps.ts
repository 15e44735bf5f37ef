import { capitalized } from 'basics/words'
import type { StyleDocument, StyleProgress, StyleSource } from 'renderer/bridge'
import { countLabel } from 'renderer/rules'
import { planFromMessage } from '../../design/plan/planFromMessage'
import { keepStyleFiles } from '../../samples/styles/keepStyleFiles'
import { sampleStyles } from '../../samples/styles/sampleStyles'
import { withTab } from '../../store/changes'
import { type Draft, found } from '../../store/Draft'
import type { StoredDesign, StoredStyle } from '../../store/records'
import { withFacts } from '../../styles/edits/styleFacts'
import { type Material, materialOf, unreadAmong } from '../../styles/reading/Material'
import { messageSheet } from '../../styles/reading/messageSheet'
import { foundParts, type StylePart, withPartOf } from '../../styles/reading/parts'
import { readPart } from '../../styles/reading/readParts'
import { saysTypefaces } from '../../styles/reading/readTypography'
import { StyleFolder } from '../../styles/StyleFolder'
import { openQuestions } from '../../styles/styleAnswers'
import { speechIn } from '../answers/speech'
import type { StepTable, Workshop } from '../performStep'
import { saying, telling } from '../turns'
import { atOnce, turnTab } from './designNow'

const activities: Readonly<Record<StylePart, string>> = {
  logo: 'Finding the logos',
  colors: 'Collecting the colors',
  typography: 'Reading the typography',
  imagery: 'Looking at the pictures',
}

/** How sources are read into a style: one after the other, then part by part, so that one sees it fill in. */
export const styleSteps = {
  openSources: atOnce((design, { sources }, draft) =>
    withProgress(named(design, sources, draft), {
      extracting: true,
      finished: false,
      parts: foundParts(styleOf(design, draft).document),
      sources: sources.map((source, index) => ({ ...source, reading: index === 0 })),
    }),
  ),

  readSource: atOnce((design, { source, part }) => {
    const parts = progressOf(design).parts ?? {}
    return withProgress(design, {
      activity: part ? activities[part] : '',
      parts: part && parts[part] !== 'found' ? { ...parts, [part]: 'reading' } : parts,
      sources: sourcesOf(design).map((each) => ({ ...each, reading: each.id === source })),
    })
  }),

  fillPart: async ({ part }, workshop) => {
    const { document, note } = await filledStyle(workshop, part)
    return (design, draft) => {
      putDocument(draft, styleOf(design, draft), document)
      const parts = { ...progressOf(design).parts, [part]: '', ...foundParts(document) }
      const filled = withProgress(design, { parts })
      return note ? saying(filled, note) : filled
    }
  },

  tellStyle: atOnce((design, _, draft) => {
    const { name, document } = styleOf(design, draft)
    const id = design.turn?.id
    const questions = openQuestions(document)
    const fonts = document.missingFonts
    return telling(
      withProgress(design, notReading),
      { type: 'text', text: whatWasRead(name, document, hasSite(design)) },
      ...(questions.length ? [{ type: 'styleQuestions', id: `${id}:questions`, questions } as const] : []),
      ...(fonts.length ? [{ type: 'styleFonts', id: `${id}:fonts`, fonts } as const] : []),
    )
  }),
} satisfies Partial<StepTable>

/** A style that was asked for by an address or in a whole sentence is called after what that names. */
function named(design: StoredDesign, sources: readonly StyleSource[], draft: Draft): StoredDesign {
  const style = styleOf(design, draft)
  if (design.isNamed || Object.keys(foundParts(style.document)).length > 0) return design
  const site = sources.find(({ kind, label }) => kind === 'site' && style.name.includes(label))
  const [host] = site?.label.replaceAll('-', ' ').split('.') ?? []
  const name = host ? capitalized(host) : planFromMessage(style.name).texts.headline
  draft.putStyle({ ...style, name })
  return withTab({ ...design, title: name }, turnTab(design).id, { documentName: name })
}

/** The style's own document says from now on what it has. */
const notReading: StyleProgress = { finished: true, extracting: false, sources: [] }

const styleOf = (design: StoredDesign, draft: Draft) => draft.style(turnTab(design).styleId ?? '')
const progressOf = (design: StoredDesign): StyleProgress => turnTab(design).styleProgress ?? {}
const sourcesOf = (design: StoredDesign) => progressOf(design).sources ?? []
const hasSite = (design: StoredDesign) => sourcesOf(design).some(({ kind }) => kind === 'site')

const withProgress = (design: StoredDesign, change: StyleProgress): StoredDesign =>
  withTab(design, turnTab(design).id, { styleProgress: { ...progressOf(design), ...change } })

export function putDocument(draft: Draft, style: StoredStyle, document: StyleDocument): void {
  if (document !== style.document)
    draft.putStyle({ ...style, document, updatedAt: Math.max(Date.now(), style.updatedAt + 1) })
}

/** Nobody else changes the style meanwhile: the window lets no one edit it while it is read. */
async function filledStyle({ design, store }: Workshop, part: StylePart) {
  const styleId = turnTab(design).styleId ?? ''
  const { document } = found(store.records.styles.get(styleId), 'style')
  const ids = sourcesOf(design).map(({ id }) => id)
  const sent = design.attachments.filter(({ id }) => ids.includes(id))
  const words = messageSheet(design.messages.findLast(({ role }) => role === 'user')?.content ?? '')
  const material: readonly Material[] = [
    ...(words ? [{ name: 'Your message', path: '', kind: 'text', words } as const] : []),
    ...(await materialOf(sent, (file) => store.filePath({ design: design.id }, file))),
  ]
  const folder = new StyleFolder(store, styleId)
  const read = material.length > 0 || !hasSite(design) ? await readPart[part](document, material, folder) : document
  if (hasSite(design)) {
    const [sample] = sampleStyles()
    await keepStyleFiles(store, styleId, sample)
    return { document: withFacts(withPartOf(read, sample.document, part)) }
  }
  if (part !== 'typography') return { document: withFacts(read) }
  const unread = await unreadAmong(sent, material)
  const notes = [
    unread.length > 0 &&
      `I can’t read ${speechIn('en').list(unread)}. Tell me in words what the style should take from it.`,
    await noteOnType(document, read, material),
  ]
  return { document: withFacts(read), note: notes.filter(Boolean).join('\n\n') }
}

async function noteOnType(
  before: StyleDocument,
  { fonts, textStyles }: StyleDocument,
  material: readonly Material[],
): Promise<string | undefined> {
  const { list } = speechIn('en')
  if (!before.fonts.length && !(await saysTypefaces(material)))
    return `No source names a typeface, so the style begins with ${list(fonts.map(({ family }) => family))}. Choose others under Typography.`
  const known = before.fonts.map(({ family }) => family)
  const unused = fonts.filter(
    ({ face, family }) => !known.includes(family) && textStyles.every(({ font }) => font !== face),
  )
  if (!before.textStyles.length || !unused.length) return undefined
  const names = list(unused.map(({ family }) => family))
  return `No text is set in ${names} yet. Tell me whether headlines or text should be, or choose it under Typography.`
}

function whatWasRead(name: string, { logo, swatches, fonts, imagery }: StyleDocument, isSample: boolean): string {
  const told = [
    [logo.logos.length, 'logo'],
    [swatches.length, 'color'],
    [new Set(fonts.map(({ family }) => family)).size, 'typeface'],
    [imagery?.images.length ?? 0, 'picture'],
  ] as const
  const found = told.flatMap(([count, one]) => (count > 0 ? countLabel(count, one) : []))
  const sampleNote =
    'I’m a scripted agent and never visit an address. So that you see how a style fills in, what was missing comes from the sample style Tidewater. '
  return `${isSample ? sampleNote : ''}**${name}** now has ${speechIn('en').list(found) || 'nothing yet'}. Click anything on the style canvas to change it there.`
}
