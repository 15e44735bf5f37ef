import type { ReviewItem } from 'renderer/bridge'
import { inFormat } from '../../design/plan/format/inFormat'
import { configFor } from '../../design/plan/planFromMessage'
import { designFile, workspaceFile } from '../../snapshot/addresses'
import { newTab, selecting, withTab } from '../../store/changes'
import type { StepTable } from '../performStep'
import { awaitPerson, telling } from '../turns'
import { designNow, turnTab, withOwnWords } from './designNow'
import { pictureRatios, picturesInBuild } from './drawPicture'
import { questionnaireFor } from './questions'

type PersonSteps = 'ask' | 'review' | 'regenerate' | 'askPermission' | 'askSignIn' | 'openTab'

/** Where the agent waits for the person, or takes them along. */
export const personSteps: StepTable<PersonSteps> = {
  ask: async ({ about }, workshop) => {
    const questionnaire = await questionnaireFor(workshop, about)
    return (design) => awaitPerson({ ...design, questionnaire }, 'questions', 'Finished')
  },

  review:
    ({ kind }) =>
    (design) => {
      const { id, plan, review: former } = turnTab(design)
      const ratios = plan && kind === 'images' ? pictureRatios(plan).slice(0, picturesInBuild(plan)) : []
      const items = ratios.map((ratio, place): ReviewItem => {
        const file = plan?.pictures[place]
        const now = file ? { uri: workspaceFile(file), url: designFile(design.id, file) } : undefined
        const item = former?.items?.[place]
        if (!item) return { ...(now ?? { uri: `picture:${place}`, failed: true }), ratio }
        // After a change the new pictures take the places of those that were seen before.
        const isNew = now && now.uri !== (item.replacement ?? item).uri
        return { ...item, regenerating: undefined, ...(isNew && { failed: undefined, replacement: now }) }
      })
      const review = kind === 'images' ? { kind, items } : { kind }
      return awaitPerson(withTab(design, id, { review }), 'review', 'Waiting for your review')
    },

  regenerate:
    ({ picture }) =>
    (design) => {
      const { id, review } = turnTab(design)
      const items = (review?.items ?? []).map((item, place) =>
        place === picture ? { ...item, regenerating: true, failed: undefined } : item,
      )
      return withTab(design, id, { review: { kind: 'images', items } })
    },

  askPermission:
    ({ requests }) =>
    (design, draft) => {
      const isAllowed = (server: string, tool: string) =>
        draft.settings.userServers.some(({ name, tools }) => name === server && tools?.[tool] === 'always')
      const permissions = requests.filter(({ server, tool }) => !isAllowed(server, tool))
      return permissions.length > 0 ? awaitPerson({ ...design, permissions }, 'permission', '') : design
    },

  askSignIn: () => (design, draft) => {
    draft.changeSettings({ account: { ...draft.settings.account, pending: true } })
    return awaitPerson(design, 'signIn', 'Finished')
  },

  openTab: ({ format, isShown }, { design, store }) => {
    const source = turnTab(design)
    // biome-ignore lint/style/noNonNullAssertion: another format is made of a design
    const plan = inFormat(withOwnWords(designNow(store, design.id, source)!), format)
    const { headline } = plan.texts
    const from = { tabId: source.id, name: source.name ?? source.documentName ?? '' }
    const tab = newTab({
      kind: 'design',
      openedBy: 'agent',
      from,
      documentName: headline,
      designBrandId: source.designBrandId,
      plan,
      config: configFor(plan),
      designType: plan.designType,
      jobId: plan.jobId,
      unseen: !isShown,
    })
    return (latest) => {
      const { id } = tab
      const opened = {
        ...telling(latest, { type: 'tab', tabId: id, name: headline, from: { name: from.name } }),
        tabs: [...latest.tabs, tab],
        turn: latest.turn && { ...latest.turn, tabId: id },
        workingTabId: id,
      }
      return isShown ? withTab(selecting(id)(opened), id, { handover: true }) : opened
    }
  },
}
