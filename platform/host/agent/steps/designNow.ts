import { withRoom } from '../../design/check/withRoom'
import { composePages } from '../../design/composePages'
import type { DesignPlan, Format } from '../../design/plan/DesignPlan'
import { inFormat } from '../../design/plan/format/inFormat'
import { withGroups } from '../../design/plan/texts/arranged'
import type { ShownRow } from '../../design/plan/texts/rewritten'
import { rowsOf } from '../../design/plan/texts/rewritten'
import { contentsOf, type OpenScene, openScene, pagesIn } from '../../design/scene/OpenScene'
import { planAsEdited } from '../../design/scene/planAsEdited'
import { planOfScene } from '../../design/scene/planOfScene'
import { wordsOf } from '../../design/scene/texts'
import { tabOf } from '../../snapshot/designViews'
import { withTab } from '../../store/changes'
import type { Draft } from '../../store/Draft'
import type { StoredDesign, StoredTab } from '../../store/records'
import type { Store } from '../../store/Store'
import { learnFontsIn } from '../../styles/fonts/ownTypefaces'
import type { StepChange } from '../performStep'
import type { Shown } from '../requests/Edit'
import { saying } from '../turns'

/** The design that the agent works on, as it is by now. */

/** A step that needs nothing made first. */
export const atOnce =
  <Action>(change: (design: StoredDesign, step: Action, draft: Draft) => StoredDesign) =>
  (step: Action): StepChange =>
  (design, draft) =>
    change(design, step, draft)

/** The tab that the agent works on. */
export const turnTab = (design: StoredDesign) => tabOf(design, design.turn?.tabId ?? design.workingTabId)

export function planOf(design: StoredDesign): DesignPlan {
  const { plan } = turnTab(design)
  if (!plan) throw new Error('This tab has no plan to build from.')
  return plan
}

export const withPlan = (design: StoredDesign, change: Partial<DesignPlan>): StoredDesign =>
  withTab(design, turnTab(design).id, { plan: { ...planOf(design), ...change } })

/** Says something in the design's language. */
export const sayingBoth = (design: StoredDesign, en: string, de: string): StoredDesign =>
  saying(design, turnTab(design).plan?.texts.language === 'de' ? de : en)

type SceneStore = Pick<Store, 'sceneText' | 'filePath'>

/** A tab's scene as the person left it, with the plan that says the same; a design from elsewhere gets one. */
export function openedScene(store: SceneStore, designId: string, tab: StoredTab) {
  if (!tab.scene) return undefined
  const shelf = { design: designId }
  const open = openScene(store.sceneText(shelf, tab.scene))
  learnFontsIn(store, shelf, open)
  return { open, plan: tab.plan ? planAsEdited(open, tab.plan) : planOfScene(open, tab) }
}

/** All that is to be read on a design: what its plan knows, and what the person wrote beside that. */
export function rowsOn(open: OpenScene | undefined, plan: DesignPlan): readonly ShownRow[] {
  const planned = rowsOf(plan)
  return open ? [...planned, ...ownWords(open, plan)] : planned
}

function ownWords(open: OpenScene, plan: DesignPlan): readonly ShownRow[] {
  const layouts = composePages(plan)
  return pagesIn(open).flatMap((page, index) => {
    const made = layouts[index]?.blocks.map(({ name }) => name) ?? []
    return contentsOf(open, page).flatMap((block) => {
      const text = made.includes(block.values.name) ? '' : wordsOf(block)
      return text ? [{ text, page: index }] : []
    })
  })
}

/** A design as it is shown, for looking up what somebody means. */
export function designNow(
  store: SceneStore,
  designId: string,
  tab: StoredTab,
): Pick<Shown, 'plan' | 'rows' | 'subject'> | undefined {
  const { open, plan = tab.plan } = openedScene(store, designId, tab) ?? {}
  return plan && { plan, rows: rowsOn(open, plan), subject: tab.subject }
}

const longestNote = 80

/** With what the person wrote on the first page beside the agent's texts, so that other formats say it, too. */
function withOwnWords({ plan, rows }: Pick<Shown, 'plan' | 'rows'>): DesignPlan {
  const notes = rows
    .slice(rowsOf(plan).length)
    .flatMap(({ page, text }) => (page === 0 && text.length <= longestNote ? [text] : []))
  return notes.length > 0 ? withGroups(plan, [...plan.texts.groups, { page: 0, rows: notes }]) : plan
}

/** A design in another format, with as many pages as its words need there. */
export const inOtherFormat = (shown: Pick<Shown, 'plan' | 'rows'>, format: Format): DesignPlan =>
  withRoom(inFormat(withOwnWords(shown), format))
