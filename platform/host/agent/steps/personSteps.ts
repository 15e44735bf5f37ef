/*
 * Prepares the moments at which the person has a say: questions, a review, signing in, and the
 * move to a tab in another format. Most steps change the design and pass it to awaitPerson with
 * what is awaited. Reviews live on the turn's tab, where review builds the items and regenerate
 * marks one of them as being redone; a later review then fills in the new picture. openTab instead
 * derives a new plan from the source tab and moves the turn over to the tab that it adds.
 */
import { workspaceFile } from 'platform/engine-module/scene-form'
import type { ReviewItem } from 'renderer/bridge'
import { inFormat } from '../../design/plan/format/inFormat'
import { configFor } from '../../design/plan/planFromMessage'
import { staysAlike } from '../../design/scene/arrangeAnew'
import { effectsOnPictures } from '../../design/scene/pictureEffects'
import { designFile } from '../../snapshot/addresses'
import { newTab, selecting, withTab } from '../../store/changes'
import type { StepTable } from '../performStep'
import { awaitPerson, telling } from '../turns'
import { atOnce, designNow, inOtherFormat, openedScene, turnTab } from './designNow'
import { pictureRatios } from './mediaSteps'
import { questionnaireFor } from './questions'

/** Where the agent waits for the person, or takes them along. */
export const personSteps = {
  ask: async (asked, workshop) => {
    const questionnaire = await questionnaireFor(workshop, asked)
    return (design) => awaitPerson({ ...design, questionnaire }, 'questions', 'Finished')
  },

  review: atOnce((design, { kind }) => {
    const { id, plan, review: former } = turnTab(design)
    // Without a plan, or for another kind of review, there are no ratios and so no items.
    const ratios = plan && kind === 'images' ? pictureRatios(plan) : []
    const items = ratios.map((ratio, place): ReviewItem => {
      const file = plan?.pictures[place]
      const now = file ? { uri: workspaceFile(file), url: designFile(design.id, file) } : undefined
      const item = former?.items?.[place]
      // A place without a file still gets an item, marked as failed, so that items and pictures
      // keep the same numbering.
      if (!item) return { ...(now ?? { uri: `picture:${place}`, failed: true }), ratio }
      // After a change the new pictures take the places of those that were seen before.
      const isNew = now && now.uri !== (item.replacement ?? item).uri
      // The comparison is with the picture seen last. If A was replaced by B and the plan now has
      // C, C becomes the replacement and A stays the item's own picture; if it still has B, just
      // the regenerating mark goes.
      return { ...item, regenerating: undefined, ...(isNew && { failed: undefined, replacement: now }) }
    })
    const review = kind === 'images' ? { kind, items } : { kind }
    return awaitPerson(withTab(design, id, { review }), 'review', 'Waiting for your review')
  }),

  regenerate: atOnce((design, { picture }) => {
    const { id, review } = turnTab(design)
    const items = [...(review?.items ?? [])]
    const item = items[picture]
    // Clears an earlier failure along with setting the mark. A place without an item is left
    // alone.
    if (item) items[picture] = { ...item, regenerating: true, failed: undefined }
    return withTab(design, id, { review: { kind: 'images', items } })
  }),

  askSignIn: atOnce((design, _, draft) => {
    // Settings are kept apart from the design, so the mark goes through the draft and not into the
    // returned design.
    draft.changeSettings({ account: { ...draft.settings.account, pending: true } })
    return awaitPerson(design, 'signIn', 'Finished')
  }),

  openTab: ({ format }, { design, store }) => {
    const source = turnTab(design)
    // biome-ignore lint/style/noNonNullAssertion: another format is made of a design
    const shown = designNow(store, design.id, source)!
    const alike = inFormat(shown.plan, format)
    // What the person wrote on a film comes along by itself, at its time and with its looks.
    const comesAlong = shown.plan.seconds !== undefined && source.scenePlan && staysAlike(shown.plan, alike)
    // A film whose plan stays alike keeps its plan as adapted to the format; otherwise the plan is
    // made anew from what is shown.
    const now = comesAlong ? alike : inOtherFormat(shown, format)
    const { open } = openedScene(store, design.id, source) ?? {}
    // Effects are read from the scene, where there is one, and replace those of the plan.
    const plan = { ...now, ...(open && { effects: effectsOnPictures(open) }) }
    const { designType, jobId, texts } = plan
    // Besides naming the origin, the tab id lets storeScene find the scene that it can rearrange
    // for this format.
    const from = { tabId: source.id, name: source.name ?? source.documentName ?? '' }
    const { designBrandId } = source
    const document = { documentName: texts.headline, plan, config: configFor(plan), designType, jobId }
    const tab = newTab({ kind: 'design', openedBy: 'agent', from, designBrandId, ...document })
    return (latest) => {
      const { id } = tab
      // Who looks at the design is taken along; others see that there is news.
      const isWatched = latest.selectedTabId === source.id
      // The turn and the working tab both move to the new tab, so that the work goes on there and
      // not on the source.
      const opened = {
        ...telling(latest, { type: 'tab', tabId: id, name: texts.headline, from: { name: from.name } }),
        tabs: [...latest.tabs, { ...tab, unseen: !isWatched }],
        turn: latest.turn && { ...latest.turn, tabId: id },
        workingTabId: id,
      }
      // Whether the person is watching is judged by the latest design, so someone who has switched
      // tabs meanwhile is not pulled away. The tab has to be in the list before it is selected and
      // changed.
      return isWatched ? withTab(selecting(id)(opened), id, { handover: true }) : opened
    }
  },
} satisfies Partial<StepTable>
