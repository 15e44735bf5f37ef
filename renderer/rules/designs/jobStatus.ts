/** What the dot beside a design or a tab tells. */
export interface JobStatus {
  readonly kind: 'running' | 'review' | 'done'
  readonly label: string
}

interface ChatFacts {
  /** The agent can't go on before the person allows or forbids it something. */
  readonly asksPermission?: boolean
  readonly signingIn?: boolean
  readonly running?: boolean | null
  readonly review?: unknown
  readonly questionnaire?: unknown
  /** The job ended while the person looked elsewhere. */
  readonly finished?: boolean | null
}

// Each stands once, so that a memoised row sees the same status between two pushes.
const working: JobStatus = { kind: 'running', label: 'Working' }
const needsReview: JobStatus = { kind: 'review', label: 'Waiting for your review' }
const needsAnswers: JobStatus = { kind: 'review', label: 'Waiting for your answers' }
const needsAccount: JobStatus = { kind: 'review', label: 'Waiting for you to sign in' }
const done: JobStatus = { kind: 'done', label: 'Done' }

export function chatStatus(facts: ChatFacts): JobStatus | null {
  const { asksPermission, signingIn, running, review, questionnaire, finished } = facts
  if (asksPermission) return needsAnswers
  if (signingIn) return needsAccount
  if (running) return working
  if (review) return needsReview
  if (questionnaire) return needsAnswers
  return finished ? done : null
}

/** Adds the designs whose job has ended, and takes away those that run again or are looked at. */
export function updateFinishedUnseen(
  previousRunning: Iterable<string>,
  running: ReadonlySet<string>,
  openId: string | null | undefined,
  unseen: ReadonlySet<string>,
): Set<string> {
  const seen = (id: string) => running.has(id) || id === openId
  return new Set([...unseen, ...previousRunning].filter((id) => !seen(id)))
}
