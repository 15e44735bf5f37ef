import { capitalized } from 'basics/words'
import type { StyleDocument, StyleProgress, TimelineItem } from 'renderer/bridge'
import { keepStyleFiles } from '../../samples/styles/keepStyleFiles'
import { sampleStyles } from '../../samples/styles/sampleStyles'
import { tabOf } from '../../snapshot/designViews'
import { withTab } from '../../store/changes'
import type { Draft } from '../../store/Draft'
import type { StoredDesign } from '../../store/records'
import { withFontFacts } from '../../styles/edits/textStyles'
import { type Material, materialOf } from '../../styles/reading/Material'
import { messageSheet } from '../../styles/reading/messageSheet'
import { foundParts, type StylePart, withPartOf } from '../../styles/reading/parts'
import { readPart } from '../../styles/reading/readParts'
import { saysTypefaces } from '../../styles/reading/readTypography'
import { StyleFolder } from '../../styles/StyleFolder'
import { decidedStyle, openQuestions } from '../../styles/styleAnswers'
import type { StepTable, Workshop } from '../performStep'
import { changeAnswer } from '../turns'

type StyleSteps = 'openSources' | 'readSource' | 'seekPart' | 'fillPart' | 'tellStyle' | 'decideStyle'

const activities: Readonly<Record<StylePart, string>> = {
  logo: 'Finding the logos',
  colors: 'Collecting the colors',
  typography: 'Reading the typography',
  imagery: 'Looking at the pictures',
}

/** How sources are read into a style: one after the other, then part by part, so that one sees it fill in. */
export const styleSteps: StepTable<StyleSteps> = {
  openSources:
    ({ sources }) =>
    (design, draft) =>
      withProgress(named(design, draft), {
        extracting: true,
        finished: false,
        activity: '',
        parts: foundParts(styleOf(design, draft).document),
        sources: sources.map((source, index) => ({ ...source, reading: index === 0 })),
      }),

  readSource:
    ({ source }) =>
    (design) =>
      withProgress(design, { sources: sourcesOf(design).map((each) => ({ ...each, reading: each.id === source })) }),

  seekPart:
    ({ part }) =>
    (design) => {
      const parts = progressOf(design).parts ?? {}
      return withProgress(design, {
        activity: activities[part],
        parts: parts[part] === 'found' ? parts : { ...parts, [part]: 'reading' },
        sources: sourcesOf(design).map((source) => ({ ...source, reading: false })),
      })
    },

  fillPart: async ({ part }, workshop) => {
    const { document, note } = await filledStyle(workshop, part)
    return (design, draft) => {
      changeStyle(design, draft, () => document)
      const parts = { ...progressOf(design).parts, [part]: '', ...foundParts(document) }
      return saying(withProgress(design, { parts }), note ? [{ type: 'text', text: note }] : [])
    }
  },

  tellStyle: () => (design, draft) => {
    const { name, document } = styleOf(design, draft)
    const { id } = design.turn!
    const questions = openQuestions(document)
    const items: readonly TimelineItem[] = [
      { type: 'text', text: whatWasRead(name, document, hasSite(design)) },
      ...(questions.length ? [{ type: 'styleQuestions', id: `${id}:questions`, questions } as const] : []),
      ...(document.missingFonts.length
        ? [{ type: 'styleFonts', id: `${id}:fonts`, fonts: document.missingFonts } as const]
        : []),
    ]
    return saying(withProgress(design, notReading), items)
  },

  decideStyle:
    ({ answers }) =>
    (design, draft) => {
      changeStyle(design, draft, (document) => decidedStyle(document, answers))
      return design
    },
}

const site = /^\s*(?:https?:\/\/)?(?:www\.)?((?:[a-z\d-]{1,63}\.){1,4})[a-z]{2,24}(?![\w.-]*@)/i

/** What a website is called: "Aldersea" for `https://www.aldersea.com/ferries`. */
function siteName(address: string): string | undefined {
  const labels = site
    .exec(address)?.[1]
    ?.split('.')
    .filter((label) => label && !/^(?:com?|org|net|ac|gov)$/i.test(label))
  const name = labels?.at(-1)?.replaceAll('-', ' ')
  return name && capitalized(name)
}

/** "Our bakery Krume" is Krume. */
const kindOfName =
  /^(?:\p{Ll}+ )?(?:band|brand|company|channel|blog|podcast|hotel|gallery|bakery|studio|app|start-?up|shop|bar|restaurant|café|agency|Firma|Marke|Laden|App|Band) (?=\p{Lu})/u

const asksForStyle =
  /^(?:(?:an?|the|our|my)\s+)?(?:new\s+)?(?:brand\s+)?(?:style|brand|look)\s+(?:for|of)\s+(?:(?:the|our|my|an?)\s+)?/i

/** "Aldersea, the ferries between the islands" is a style named Aldersea, and so is "A style for Aldersea". */
function named(design: StoredDesign, draft: Draft): StoredDesign {
  const style = styleOf(design, draft)
  const title = style.name.trim()
  const subject = title.replace(asksForStyle, '').replace(kindOfName, '')
  const name =
    siteName(title) ??
    /^([^,;:.!?(\n]{2,40}?)\s*[,;:.!?(\n]/.exec(subject)?.[1] ??
    (subject === title ? undefined : subject)
  if (!name || design.isNamed || Object.keys(foundParts(style.document)).length) return design
  draft.putStyle({ ...style, name })
  return withTab({ ...design, title: name }, styleTab(design).id, { documentName: name })
}

/** The style's own document says from now on what it has. */
const notReading: StyleProgress = { finished: true, extracting: false, sources: [] }

const styleTab = (design: StoredDesign) => tabOf(design, design.turn!.tabId)
const styleOf = (design: StoredDesign, draft: Draft) => draft.style(styleTab(design).styleId ?? '')
const progressOf = (design: StoredDesign): StyleProgress => styleTab(design).styleProgress ?? {}
const sourcesOf = (design: StoredDesign) => progressOf(design).sources ?? []
const hasSite = (design: StoredDesign) => sourcesOf(design).some(({ kind }) => kind === 'site')

const withProgress = (design: StoredDesign, change: StyleProgress): StoredDesign =>
  withTab(design, styleTab(design).id, { styleProgress: { ...progressOf(design), ...change } })

function changeStyle(design: StoredDesign, draft: Draft, change: (document: StyleDocument) => StyleDocument): void {
  const style = styleOf(design, draft)
  const document = change(style.document)
  if (document !== style.document)
    draft.putStyle({ ...style, document, updatedAt: Math.max(Date.now(), style.updatedAt + 1) })
}

const saying = (design: StoredDesign, items: readonly TimelineItem[]): StoredDesign =>
  changeAnswer(design, (message) => ({ ...message, timeline: [...(message.timeline ?? []), ...items] }))

function writtenMaterial({ messages }: StoredDesign): readonly Material[] {
  const words = messageSheet(messages.findLast(({ role }) => role === 'user')?.content ?? '')
  return words ? [{ name: 'Your message', path: '', kind: 'text', words }] : []
}

/** Nobody else changes the style meanwhile: the window lets no one edit it while it is read. */
async function filledStyle(
  { design, store }: Workshop,
  part: StylePart,
): Promise<{ readonly document: StyleDocument; readonly note?: string }> {
  const styleId = styleTab(design).styleId ?? ''
  const document = store.records.styles.get(styleId)!.document
  const ids = new Set(sourcesOf(design).map(({ id }) => id))
  const sent = design.attachments.filter(({ id }) => ids.has(id))
  const files = await materialOf(sent, (file) => store.filePath({ design: design.id }, file))
  const material = [...writtenMaterial(design), ...files]
  const folder = new StyleFolder(store, styleId)
  if (hasSite(design)) {
    const sample = sampleStyles()[0]!
    await keepStyleFiles(store, styleId, sample)
    const own = material.length ? await readPart[part](document, material, folder) : document
    return { document: withFontFacts(withPartOf(own, sample.document, part)) }
  }
  const read = await readPart[part](document, material, folder)
  const isBegun = part === 'typography' && !document.fonts.length && !(await saysTypefaces(material))
  const families = read.fonts.map(({ family }) => family).join(' and ')
  return {
    document: withFontFacts(read),
    ...(isBegun && {
      note: `No source names a typeface, so the style begins with ${families}. Choose others under Typography.`,
    }),
  }
}

const counted = (count: number, one: string) => `${count} ${one}${count === 1 ? '' : 's'}`

function whatWasRead(name: string, { logo, swatches, fonts, imagery }: StyleDocument, isSample: boolean): string {
  const parts = [
    [logo.logos.length, 'logo'],
    [swatches.length, 'color'],
    [new Set(fonts.map(({ family }) => family)).size, 'typeface'],
    [imagery?.images.length ?? 0, 'picture'],
  ] as const
  const told = parts.filter(([count]) => count > 0).map(([count, one]) => counted(count, one))
  const list = told.length > 1 ? `${told.slice(0, -1).join(', ')} and ${told.at(-1)}` : told.join()
  const sampleNote =
    'I’m a scripted agent and never visit an address. So that you see how a style fills in, what was missing comes from the sample style Tidewater. '
  return `${isSample ? sampleNote : ''}**${name}** now has ${list || 'nothing yet'}. Click anything on the style canvas to change it there.`
}
