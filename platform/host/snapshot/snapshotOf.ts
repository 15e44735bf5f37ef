/*
 * Joins the stored records with a few facts from outside into the one object that the window
 * reads. Summaries, packs and providers come from derived functions, which give the same object
 * for the same record, so the reader can tell by identity what changed. Details of single designs
 * are keyed by design id and leave out designs that have nothing to tell. The active design alone
 * is given with its messages and scene.
 */
import type { Generation, PackSummary, Snapshot, StyleProgress, WelcomeIntro } from 'renderer/bridge'
import { isRunning } from '../agent/Turn'
import type { Records, StoredDesign, StoredLibrary, StoredSettings, StoredStyle } from '../store/records'
import { foundParts } from '../styles/reading/parts'
import { derived } from './derived'
import { designView, type SceneText, summaryOf } from './designViews'
import { offeredModels } from './models'
import { styleSummaryOf } from './styleSummary'

interface Outside {
  /** The design that the window looks at. */
  readonly activeId: string | undefined
  readonly sceneText: SceneText
  readonly welcomeIntro?: WelcomeIntro
  readonly storingFault?: string
  readonly damage?: string
  readonly dataFolder?: string | null
  /** Gives what has been made addresses from which the window can play it. */
  readonly playable?: (generation: Generation) => Generation
}

/** The whole state as the window reads it. Parts whose records did not change are the same objects as before. */
export function snapshotOf(
  { settings, library, designs, styles }: Records,
  { activeId, sceneText, welcomeIntro, storingFault, damage, dataFolder, playable }: Outside,
): Snapshot {
  // The map's order becomes the order of documents and of the lists of ids below.
  const all = [...designs.values()]
  // An id that has no record gives undefined here, and the window then gets null as its active
  // design, as if none were open.
  const active = activeId === undefined ? undefined : designs.get(activeId)
  const turns = all.flatMap(({ id, turn }) => (turn ? [{ id, turn }] : []))
  // A turn on the record doesn't prove that it runs, so isRunning decides. The label of the last
  // message counts as status during a run alone; otherwise the status is empty.
  const isActiveRunning = active?.turn !== undefined && isRunning(active.turn)
  return {
    account: settings.account,
    analyticsConsentChecked: true,
    preferences: settings.preferences,
    welcomeIntro,
    providers: providersOf(settings),
    documents: all.map(summaryOf),
    active: active ? designView(active, sceneText) : null,
    busy: isActiveRunning,
    status: isActiveRunning ? (active.messages.at(-1)?.progress?.label ?? '') : '',
    runningJobs: turns.filter(({ turn }) => isRunning(turn)).map(({ id }) => ({ id })),
    handedOver: turns.filter(({ turn }) => turn.handedOver).map(({ id }) => id),
    signingIn: turns.filter(({ turn }) => turn.awaits === 'signIn').map(({ id }) => id),
    agentActivity: byDesign(all, ({ activity }) => (activity.length > 0 ? activity : undefined)),
    generation: (active?.generation && (playable?.(active.generation) ?? active.generation)) ?? null,
    pageStage: byDesign(all, ({ pageStage }) => pageStage),
    styleProgress: byDesign(all, (design) => styleProgressOf(design, styles)),
    permissions: byDesign(all, ({ permissions }) => (permissions.length > 0 ? permissions : undefined)),
    variants: byDesign(all, ({ tabs, selectedTabId }) => tabs.find(({ id }) => id === selectedTabId)?.variants),
    previewRequests: byDesign(all, ({ previewRequest }) => previewRequest),
    brands: [...styles.values()].map(styleSummaryOf),
    packs: packsOf(library),
    seed: settings.seed ?? null,
    freshStart: settings.freshStart ?? null,
    appUpdate: settings.appUpdate ?? null,
    packSheets: settings.packSheets,
    storingFault,
    damage,
    dataFolder,
  }
}

/**
 * Remembered by the whole settings record, so a change to any other setting makes a new object
 * too. The brisel entry comes last and thus replaces a stored connection of that name: its phase
 * follows the sign-in.
 */
const providersOf = derived(({ account, connections }: StoredSettings) => ({
  models: offeredModels(account, connections),
  connections: { ...connections, brisel: { phase: account.signedIn ? 'ready' : 'idle', detail: '' } as const },
}))

/**
 * Each template carries its pack's id as source beside its own as item, so the pair still
 * identifies it outside of its pack.
 */
const packsOf = derived(({ packs }: StoredLibrary): PackSummary[] =>
  packs.map(({ id, title, templates, sources }) => ({
    id,
    title,
    templates: templates.map((template) => ({
      title: template.title,
      preview: template.preview,
      source: id,
      item: template.id,
    })),
    sources,
  })),
)

/** While nothing is read into a style, its parts are those that its document has. */
function styleProgressOf(
  { tabs }: StoredDesign,
  styles: Records['styles'],
): Readonly<Record<string, StyleProgress>> | undefined {
  const entries = tabs.flatMap(({ id, styleId, styleProgress }) => {
    if (!styleProgress) return []
    const style = styleId === undefined ? undefined : styles.get(styleId)
    // Stored progress goes out while reading is under way, or when the style isn't known and there
    // is no document to look at. Otherwise the parts come from the document, and two tabs with the
    // same style record share one object.
    return [[id, styleProgress.extracting || !style ? styleProgress : finishedProgress(style)] as const]
  })
  // Undefined instead of an empty object makes byDesign leave the whole design out.
  return entries.length > 0 ? Object.fromEntries(entries) : undefined
}

/**
 * It takes nothing from the tab, since it is remembered by the style record: whatever is added
 * here must come from that record as well.
 */
const finishedProgress = derived(
  ({ document }: StoredStyle): StyleProgress => ({
    extracting: false,
    finished: true,
    activity: '',
    parts: foundParts(document),
    sources: [],
  }),
)

/**
 * Undefined alone drops a design; null, false and an empty list would be kept. That is why the
 * callers turn empty lists into undefined first.
 */
function byDesign<Value>(
  designs: readonly StoredDesign[],
  partOf: (design: StoredDesign) => Value | undefined,
): Readonly<Record<string, Value>> {
  const entries = designs.flatMap((design) => {
    const value = partOf(design)
    return value === undefined ? [] : [[design.id, value] as const]
  })
  return Object.fromEntries(entries)
}
