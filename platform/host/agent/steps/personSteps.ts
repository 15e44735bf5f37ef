import { randomUUID } from 'node:crypto'
import type { Question, ReviewItem } from 'renderer/bridge'
import { paintPicture } from '../../design/paintPicture'
import { inFormat } from '../../design/plan/format/inFormat'
import { configFor } from '../../design/plan/planFromMessage'
import { designFile, workspaceFile } from '../../snapshot/addresses'
import { newTab, selecting, withTab } from '../../store/changes'
import type { StepTable, Workshop } from '../performStep'
import type { AgentQuestion } from '../Turn'
import { awaitPerson, changeAnswer } from '../turns'
import { pictureRatios, picturesInBuild } from './drawPicture'
import { planOf, turnTab } from './pictureSteps'
import { designNow, withOwnWords } from './planNow'

/** Where the agent waits for the person, or takes them to another tab. */

type PersonSteps = 'ask' | 'review' | 'askPermission' | 'askSignIn' | 'openTab'

export const personSteps: StepTable<PersonSteps> = {
  ask: async ({ questions }, workshop) => {
    const questionnaire = {
      id: randomUUID(),
      questions: await Promise.all(questions.map((question) => illustrated(question, workshop))),
    }
    return (design) => awaitPerson({ ...design, questionnaire }, 'questions', 'Finished')
  },

  review: ({ kind }) => {
    return (design) => {
      const tab = turnTab(design)
      const { plan } = tab
      const ratios = plan ? pictureRatios(plan).slice(0, picturesInBuild(plan)) : []
      const made = ratios.map((ratio, index): ReviewItem => {
        const file = plan?.pictures[index]
        return file
          ? { uri: workspaceFile(file), url: designFile(design.id, file), ratio }
          : { uri: `picture:${index}`, failed: true, ratio }
      })
      // A review that only waited for a change keeps its items, with what took the place of their pictures.
      const items = tab.review?.items?.map((item, index) => withPictureNow(item, made[index])) ?? made
      const review = kind === 'images' ? { kind, items } : { kind }
      return awaitPerson(withTab(design, tab.id, { review }), 'review', 'Waiting for your review')
    }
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

  openTab: async ({ tab: { id, format, isShown } }, { design, store }) => {
    const source = turnTab(design)
    const style = source.designBrandId
    const plan = inFormat(withOwnWords(designNow(store, design.id, source)!), format)
    return (latest) => {
      const name = source.name ?? source.documentName ?? ''
      const { headline } = plan.texts
      const tab = newTab({
        id,
        kind: 'design',
        openedBy: 'agent',
        from: { tabId: source.id, name },
        documentName: headline,
        designBrandId: style,
        plan,
        config: configFor(plan),
        designType: plan.designType,
        jobId: plan.jobId,
        unseen: !isShown,
      })
      const moved = { ...latest, tabs: [...latest.tabs, tab], turn: latest.turn && { ...latest.turn, tabId: id } }
      const told = changeAnswer(moved, (answer) => ({
        ...answer,
        timeline: [...(answer.timeline ?? []), { type: 'tab', tabId: id, name: headline, from: { name } }],
      }))
      const working = { ...told, workingTabId: id }
      return isShown ? withTab(selecting(id)(working), id, { handover: true }) : working
    }
  },
}

async function illustrated(question: AgentQuestion, { design, store }: Workshop): Promise<Question> {
  const { motifs, ...asked } = question
  if (!motifs) return asked
  const { palette, seed } = planOf(design)
  const images = await Promise.all(
    motifs.map(async (motif) => {
      if (!motif) return null
      const png = await paintPicture({ motif, palette, seed, ratio: 4 / 3, longerSide: 480 })
      return { url: designFile(design.id, await store.keepFile({ design: design.id }, png, 'png')) }
    }),
  )
  return { ...asked, images }
}

function withPictureNow(item: ReviewItem, made: ReviewItem | undefined): ReviewItem {
  const { uri } = item.replacement ?? item
  if (!made?.url || made.uri === uri) return item
  return { ...item, failed: undefined, replacement: { uri: made.uri, url: made.url } }
}
