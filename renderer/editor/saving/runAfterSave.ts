import type { EditorSession } from '../sessions/EditorSession'

/** The designs with a request in flight, of which each takes one at a time. */
export interface Submissions {
  has(designId: string): boolean
  mark(designId: string, submitting: boolean): void
}

/**
 * Stores the person's edits, then runs the action. Answers false, with nothing done, while another save or submission of
 * the design is under way.
 */
export async function runAfterSave(
  designId: string,
  session: EditorSession | undefined,
  submissions: Submissions,
  save: (session: EditorSession) => Promise<unknown>,
  action: () => Promise<unknown>,
): Promise<boolean> {
  if (session?.saving || submissions.has(designId)) return false
  submissions.mark(designId, true)
  try {
    if (session?.handle && session.ready && session.dirty && !session.warming) await save(session)
    await action()
    return true
  } finally {
    submissions.mark(designId, false)
  }
}
