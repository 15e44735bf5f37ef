import { composePages } from '../../design/composePages'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { contentsOf, type OpenScene, openScene, pagesIn } from '../../design/scene/OpenScene'
import { planAsEdited } from '../../design/scene/planAsEdited'
import { planOfScene } from '../../design/scene/planOfScene'
import { plain } from '../../design/scene/texts'
import type { DesignDocument, StoredDesign, StoredTab } from '../../store/records'
import type { Store } from '../../store/Store'

/** The plan of a tab's design as the person has changed it since; the one that a design from elsewhere would have. */
export const planOfOpen = (open: OpenScene, tab: DesignDocument) =>
  tab.plan ? planAsEdited(open, tab.plan) : planOfScene(open, tab)

/** Pictures that came with a message are the person's own, also in designs of the time when that wasn't noted. */
export function withSentPictures(plan: DesignPlan, { attachments }: StoredDesign): DesignPlan {
  const { pictures, ownPictures = [] } = plan
  const sent = attachments.flatMap(({ file }) =>
    file && pictures.includes(file) && !ownPictures.includes(file) ? [file] : [],
  )
  return sent.length > 0 ? { ...plan, ownPictures: [...ownPictures, ...sent] } : plan
}

/** The same of a stored design. Without a scene it's what the agent was about to make. */
export const planNow = (store: Pick<Store, 'sceneText'>, designId: string, tab: StoredTab): DesignPlan | undefined =>
  tab.scene ? planOfOpen(openScene(store.sceneText({ design: designId }, tab.scene)), tab) : tab.plan

const longestNote = 80

/** With what the person wrote on the first page beside the agent's texts, so that other formats say it, too. */
export function withOwnWords(
  store: Pick<Store, 'sceneText'>,
  designId: string,
  { scene }: StoredTab,
  plan: DesignPlan,
): DesignPlan {
  if (!scene) return plan
  const open = openScene(store.sceneText({ design: designId }, scene))
  const [page] = pagesIn(open)
  const made = composePages(plan)[0].blocks.map(({ name }) => name)
  const notes = contentsOf(open, page).flatMap(({ type, values }) => {
    const said = type.name === 'text' && !made.includes(values.name) ? plain(values['text/text']) : ''
    return said && said.length <= longestNote ? [said] : []
  })
  const { texts } = plan
  return notes.length > 0 ? { ...plan, texts: { ...texts, facts: [...texts.facts, ...notes] } } : plan
}
