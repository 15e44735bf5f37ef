import { textBefore } from 'basics/words'
import type { Design, DesignSummary, Message, Snapshot } from 'renderer/bridge'
import { providerName } from '../agents/modelKeys'
import { chatStatus } from '../designs/jobStatus'
import { interruptionNotice } from '../tabs/tabNotices'
import { hasJob } from './agentHold'
import { badEnds } from './badEnds'
import { showsDesignError } from './chatTurns'

/**
 * What a person who listens is told when the host's state has changed: what the agent does in the open design, what it asks,
 * and which designs are finished. A review says itself that it waits.
 */
export function newsFor(before: Snapshot, after: Snapshot): readonly string[] {
  const { active, documents } = after
  const others = documents.filter(({ id }) => id !== active?.id)
  return [
    ...connectionNews(before, after),
    ...(active
      ? [
          stepNews(before, after, active),
          endNews(before, after, active),
          // Whoever opens a design hears what waits there.
          permissionAsked(before.active?.id === active.id ? before : { permissions: {} }, after, active),
          questionsAsked(before, active),
        ]
      : []),
    ...others.flatMap((design) => [
      hasEnded(before, after, design.id) ? outcomeOf(after, design) : '',
      inDesign(design, permissionAsked(before, after, design)),
    ]),
  ].filter((text) => text !== '')
}

const inDesign = ({ title }: Pick<Design, 'title'>, text: string): string => text && `${title}: ${text}`

const hasEnded = (before: Snapshot, after: Snapshot, id: string): boolean => hasJob(before, id) && !hasJob(after, id)

function connectionNews(before: Snapshot, after: Snapshot): string[] {
  const former = before.providers.connections
  return Object.entries(after.providers.connections).flatMap(([provider, { detail }]) =>
    detail && detail !== former[provider]?.detail ? `${providerName(provider)}: ${detail}` : [],
  )
}

/** Once the design can be edited, what is left to do for the agent is no news. */
function stepNews(before: Snapshot, after: Snapshot, { id }: Design): string {
  const isHandedOver = (snapshot: Snapshot) => snapshot.handedOver.includes(id)
  if (isHandedOver(after)) return isHandedOver(before) ? '' : 'You can edit now'
  return (after.busy && after.status !== before.status && after.status) || ''
}

/** The agent's own last words, since only they tell what it has really done. */
function endNews(before: Snapshot, after: Snapshot, design: Design): string {
  const { id, title, messages, questionnaire, review } = design
  // Each of these is told as what it is.
  const isToldOtherwise = showsDesignError(design) || questionnaire || review || after.signingIn.includes(id)
  if (!hasEnded(before, after, id) || isToldOtherwise) return ''
  const last = messages?.at(-1)
  const { notice, label = '' } = last?.progress ?? {}
  return notice || badEnds[label] || firstParagraph(last) || `${title} is ready.`
}

function firstParagraph(message: Message | undefined): string {
  const text = message?.timeline?.findLast((item) => item.type === 'text')?.text ?? message?.content ?? ''
  return textBefore(text.trim(), '\n\n').replace(/[*_`#]/g, '')
}

type Permissions = Pick<Snapshot, 'permissions'>

/** Of several requests the first one shows, and the next once it is answered. */
function permissionAsked(before: Permissions, after: Permissions, { id }: Pick<Design, 'id'>): string {
  const permission = after.permissions[id]?.[0]
  if (!permission || permission.id === before.permissions[id]?.[0]?.id) return ''
  return `The agent asks: Allow ${permission.server} to run ${permission.tool}?`
}

function questionsAsked(before: Snapshot, { questionnaire }: Design): string {
  if (!questionnaire || questionnaire.id === before.active?.questionnaire?.id) return ''
  const [first, ...others] = questionnaire.questions
  if (!first) return ''
  return `The agent asks: ${first.title}${others.length > 0 ? ` Question 1 of ${others.length + 1}` : ''}`
}

function outcomeOf(after: Snapshot, design: DesignSummary): string {
  const { id, title, error } = design
  const status = chatStatus({ ...design, signingIn: after.signingIn.includes(id) })
  return inDesign(design, status?.label ?? interruptionNotice(error) ?? '') || `${title} is ready.`
}
