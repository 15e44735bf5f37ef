/** What the dot beside a design or a tab tells. */
export interface JobStatus {
  readonly kind: 'running' | 'review' | 'done'
  readonly label: string
}

interface ChatFacts {
  readonly running?: boolean | null
  readonly review?: unknown
  readonly questionnaire?: unknown
  /** The job ended while the person looked elsewhere. */
  readonly finished?: boolean | null
}

export function chatStatus({ running, review, questionnaire, finished }: ChatFacts): JobStatus | null {
  if (running) return { kind: 'running', label: 'Working' }
  if (review) return { kind: 'review', label: 'Waiting for your review' }
  if (questionnaire) return { kind: 'review', label: 'Waiting for your answers' }
  return finished ? { kind: 'done', label: 'Done' } : null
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
