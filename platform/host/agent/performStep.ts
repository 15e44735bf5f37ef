import type { TimelineItem } from 'renderer/bridge'
import type { Host } from '../Host'
import type { DesignChange } from '../store/changes'
import type { StoredDesign } from '../store/records'
import type { Step } from './Turn'
import { changeAnswer, end } from './turns'

type Workshop = Pick<Host, 'store'>

/**
 * Makes what a step needs and gives the change that it brings to the design. Making may take long and holds nobody up; the change
 * is applied to the design as it stands then.
 */
export async function performStep(step: Step, design: StoredDesign, { store }: Workshop): Promise<DesignChange> {
  switch (step.do) {
    case 'work':
      return adding({ type: 'activity', label: step.label, at: Date.now() }, step.label)
    case 'write':
      return adding({ type: 'text', text: step.text }, 'Writing a response')
    case 'show':
      return adding(step.item)
    case 'finish':
      return (latest) =>
        end(step.nextSteps ? adding({ type: 'nextSteps', steps: step.nextSteps })(latest) : latest, {
          label: 'Finished',
        })
    default:
      throw new Error(`${step.do}: ${design.id} ${store.folder}`)
  }
}

/** One more item on the agent's timeline; a label also says what the agent is doing now. */
const adding =
  (item: TimelineItem, label?: string): DesignChange =>
  (design) =>
    changeAnswer(design, (message) => ({
      ...message,
      timeline: [...(message.timeline ?? []), item],
      progress: message.progress && { ...message.progress, label: label ?? message.progress.label },
    }))
