import { isRunning } from '../agent/Turn'
import { end } from '../agent/turns'
import type { Host } from '../Host'
import { Refusal } from '../Refusal'
import { openTabs, tabOf } from '../snapshot/designViews'
import { changeDesign, neighbourOf, newDesign, newTab, selecting, withTab } from '../store/changes'
import { type Draft, found } from '../store/Draft'
import type { StoredDesign, StoredPack, StoredStyle, StoredTab } from '../store/records'
import { learnTypefaces } from '../styles/fonts/ownTypefaces'
import { atRest } from './copies'
import { keepAllCopies, withAllCopies } from './ownCopies'
import { type Parcel, putInTrash } from './parcel'
import { dressAnew } from './wornStyles'

/**
 * What a person deletes goes to the trash with all that it needs, and takes nothing along that somebody else needs. While the agent
 * works on something, it can't be deleted from anywhere.
 */

export async function deleteDesign(host: Host, draft: Draft, id: string): Promise<void> {
  const design = draft.design(id)
  refuseWhileAtWork(draft, id)
  await throwAway(host, draft, design.title, { designs: [design] })
  forgetDesign(host, draft, id)
}

/** A tab by itself comes back as a conversation of its own. */
export async function deleteTab(host: Host, draft: Draft, id: string, tabId: string): Promise<void> {
  const design = draft.design(id)
  const tab = tabOf(design, tabId)
  refuseToClose(draft, design, tabId)
  if (tab.scene) {
    const alone = withTabsAlone(design, [tab])
    await throwAway(host, draft, alone.title, { designs: [alone] })
  }
  changeDesign(draft, id, (latest) => withoutTab(latest, tabId))
}

/** Designs made from styles stay whole. Conversations about nothing but them go along. */
export async function deleteStyles(
  host: Host,
  draft: Draft,
  styles: readonly StoredStyle[],
  title: string,
  packs: readonly StoredPack[] = [],
): Promise<void> {
  const ids = styles.map(({ id }) => id)
  refuseWhileAtWork(draft, ...ids)
  const own = draft.allDesigns().filter(({ tabs }) => tabs.every(({ styleId }) => styleId && ids.includes(styleId)))
  await throwAway(host, draft, title, { designs: own, styles, packs })
  await keepAllCopies(host, draft)
  for (const { id } of own) forgetDesign(host, draft, id)
  for (const id of ids) {
    for (const design of draft.allDesigns())
      if (design.tabs.some(({ styleId }) => styleId === id))
        changeDesign(draft, design.id, (latest) => withoutStyle(latest, id))
    draft.removeStyle(id)
  }
  dressAnew(draft)
}

export async function deletePack(host: Host, draft: Draft, pack: StoredPack): Promise<void> {
  const styles = draft.allStyles().filter((style) => style.pack === pack.id)
  await deleteStyles(host, draft, styles, pack.title, [pack])
  draft.library = { ...draft.library, packs: draft.library.packs.filter((each) => each !== pack) }
}

/** The saved file that conversations have open goes. `left` says what stays of its tabs. */
export async function deleteDocument(
  host: Host,
  draft: Draft,
  uri: string,
  title: string,
  left: (designId: string, tab: StoredTab) => StoredTab,
): Promise<void> {
  const isMeant = ({ designUri }: StoredTab) => designUri === uri
  const holders = draft.allDesigns().filter(({ tabs }) => tabs.some(isMeant))
  found(holders[0], 'file')
  refuseWhileAtWork(draft, uri)
  await throwAway(host, draft, title, {
    designs: holders.map((design) => withTabsAlone(design, design.tabs.filter(isMeant))),
  })
  for (const { id } of holders)
    changeDesign(draft, id, (design) => {
      const rested = design.tabs.filter(isMeant).reduce((latest, tab) => stoppedIn(latest, tab.id), design)
      return { ...rested, tabs: rested.tabs.map((tab) => (isMeant(tab) ? left(id, tab) : tab)) }
    })
}

/** Closing hides a tab until it is opened again. */
export function closeTab(draft: Draft, id: string, tabId: string): void {
  refuseToClose(draft, draft.design(id), tabId)
  changeDesign(draft, id, (design) =>
    withTab(leaving(design, tabId), tabId, { closedAt: Date.now(), unseen: undefined, handover: undefined }),
  )
}

function refuseToClose(draft: Draft, design: StoredDesign, tabId: string): void {
  if (openTabs(design).every(({ id }) => id === tabId)) throw new Refusal('The last open tab stays open.')
  refuseWhileAtWork(draft, tabId)
}

/** A tab that goes leaves its place to its neighbour, or to a closed one, and nobody waits for an answer there any more. */
function leaving(design: StoredDesign, tabId: string): StoredDesign {
  const left = stoppedIn(design, tabId)
  const neighbour = neighbourOf(design, tabId) ?? design.tabs.find(({ id }) => id !== tabId)
  if (neighbour && left.selectedTabId === tabId) return selecting(neighbour.id)(left)
  return left.workingTabId === tabId ? { ...left, workingTabId: left.selectedTabId } : left
}

function withoutTab(design: StoredDesign, tabId: string): StoredDesign {
  const left = leaving(design, tabId)
  return { ...left, tabs: left.tabs.filter(({ id }) => id !== tabId) }
}

function withoutStyle(design: StoredDesign, styleId: string): StoredDesign {
  const shown = design.tabs.filter((tab) => tab.styleId === styleId)
  return shown.reduce((latest, { id }) => withoutTab(latest, id), design)
}

const stoppedIn = (design: StoredDesign, tabId: string): StoredDesign =>
  design.turn?.tabId === tabId ? end(design, { label: 'Stopped' }) : design

/** Some of a conversation's documents without what was said there. */
function withTabsAlone(
  { id, title, copies, designMode, modelKey }: StoredDesign,
  tabs: readonly StoredTab[],
): StoredDesign {
  const [first = newTab({ kind: 'design' }), ...others] = tabs.map((tab) => ({ ...tab, closedAt: undefined }))
  const name = first.name ?? first.documentName ?? title
  return { ...newDesign(name, first, { id, copies, designMode, modelKey }), tabs: [first, ...others] }
}

/** By the ids of designs, tabs, styles and saved files: what the agent has in hand. */
function refuseWhileAtWork(draft: Draft, ...ids: readonly string[]): void {
  for (const { id, turn, tabs } of draft.allDesigns()) {
    if (!turn || !isRunning(turn) || turn.handedOver) continue
    const tab = tabs.find((each) => each.id === turn.tabId)
    if ([id, turn.tabId, tab?.styleId, tab?.designBrandId, tab?.designUri].some((each) => each && ids.includes(each)))
      throw new Refusal('The agent is still working on this design.')
  }
}

async function throwAway(host: Host, draft: Draft, title: string, { designs = [], styles = [], packs }: Parcel) {
  const open = designs.flatMap(({ tabs }) => tabs.flatMap(({ styleId = '' }) => draft.findStyle(styleId) ?? []))
  const shown = [...new Set(open)].filter((style) => !styles.includes(style))
  const whole = await Promise.all(designs.map((design) => withAllCopies(host, atRest(design))))
  await putInTrash(host.store, title, { designs: whole, styles, packs, shown })
}

function forgetDesign({ store }: Host, draft: Draft, id: string): void {
  draft.removeDesign(id)
  if (draft.settings.activeId === id) draft.changeSettings({ activeId: undefined })
  // Others may be set in a typeface that came with this one.
  learnTypefaces(store, draft.allDesigns())
}
