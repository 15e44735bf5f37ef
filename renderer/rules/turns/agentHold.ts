import type { AgentActivity, Design, Snapshot } from 'renderer/bridge'

type OfDesign = Pick<Design, 'id'>

const noActivity: readonly AgentActivity[] = []

/** The agent still works on the design and hasn't handed it back. */
export const isJobRunning = (snapshot: Pick<Snapshot, 'runningJobs' | 'handedOver'>, designId: string): boolean =>
  hasJob(snapshot, designId) && !snapshot.handedOver.includes(designId)

export const hasJob = ({ runningJobs }: Pick<Snapshot, 'runningJobs'>, designId: string): boolean =>
  runningJobs.some(({ id }) => id === designId)

/** The design is the agent's for now: it works, or waits for the person to sign in, or a request is on its way to it. */
const isAgentHolding = (snapshot: Snapshot, design: OfDesign, submitting: boolean): boolean =>
  submitting || isJobRunning(snapshot, design.id) || snapshot.signingIn.includes(design.id)

interface EditorOptions {
  readonly visible: boolean
  readonly submitting: boolean
  /** Off for an editor that shows another tab than the one the agent works in. */
  readonly working?: boolean
}

export const isEditorReadOnly = (
  snapshot: Snapshot,
  design: OfDesign,
  { visible, submitting, working = true }: EditorOptions,
): boolean => !visible || (working && isAgentHolding(snapshot, design, submitting))

interface CanvasOptions {
  readonly sceneShown: boolean
  /** The person likes to watch the design change. */
  readonly live: boolean
  readonly generating: boolean
}

export const isCanvasCovered = (
  snapshot: Snapshot,
  design: OfDesign,
  submitting: boolean,
  { sceneShown, live, generating }: CanvasOptions,
): boolean => isAgentHolding(snapshot, design, submitting) && !(live && sceneShown && !generating)

/** What the agent does under the cover. */
export const agentActivityOf = (
  design: Pick<Design, 'id' | 'review'>,
  snapshot: Snapshot,
  covered: boolean,
): readonly AgentActivity[] =>
  (covered && !design.review && isJobRunning(snapshot, design.id) && snapshot.agentActivity[design.id]) || noActivity

/** The message that says "you can edit now", or -1. */
export function handedOverMessageIndex(snapshot: Snapshot, { id, messages }: Pick<Design, 'id' | 'messages'>): number {
  const isHandOver = snapshot.handedOver.includes(id) && messages?.at(-1)?.role === 'assistant'
  return isHandOver ? messages.length - 1 : -1
}
