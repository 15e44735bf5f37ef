import { messageOf } from 'basics/words'
import type { ExportFacts, ExportFormat, PayloadOf } from 'renderer/bridge'
import type { EditorSession } from '../sessions/EditorSession'

/** `runAfterSave` with the window's own session, submissions and save. */
type BoundRunAfterSave = (designId: string, action: () => Promise<unknown>) => Promise<boolean>

type ExportPayload = PayloadOf<'export'>

/**
 * Exports what is stored, so edits are saved before. Answers a sentence for the person when that can't happen now.
 */
async function exportAfterSave(
  session: EditorSession,
  format: ExportFormat,
  page: number,
  runAfterSave: BoundRunAfterSave,
  send: (channel: 'export', payload: ExportPayload) => Promise<unknown>,
): Promise<string | undefined> {
  const { id, workingTabId } = session.latest
  const request = () => send('export', { id, tabId: workingTabId ?? '', format, page })
  if (!session.dirty) {
    await request()
    return undefined
  }
  let sent: Promise<unknown> | undefined
  const ran = await runAfterSave(id, async () => {
    if (session.dirty) throw new Error('The design could not be saved, so it was not exported.')
    // What is stored by now is what is exported, so the person can go on meanwhile.
    sent = request()
  })
  await sent
  return ran ? undefined : 'Your edits can be saved once the current save or reply has finished — export again then.'
}

interface Sinks {
  readonly showError: (message: string) => void
  readonly showNotice: (text: string) => void
}

/** Exports the shown design and tells how it ended. Never throws. */
export async function exportWithNotice(
  session: EditorSession | undefined,
  format: ExportFormat,
  runAfterSave: BoundRunAfterSave,
  invoke: (channel: 'export', payload: ExportPayload) => Promise<unknown>,
  { showError, showNotice }: Sinks,
): Promise<void> {
  const handle = session?.handle
  if (!session || !handle) return
  try {
    let path: unknown
    let isUndecided = false
    const refusal = await exportAfterSave(
      session,
      format,
      handle.pageIndex(),
      runAfterSave,
      async (channel, payload) => {
        // The person may decide while the file is being made.
        isUndecided = session.work === 'undecided'
        const facts = factsOf(handle)
        const marks = format.startsWith('pdf') ? handle.printMarks?.() : undefined
        path = await invoke(channel, { ...payload, ...(facts && { facts }), ...(marks && { marks }) })
      },
    )
    if (refusal) showError(refusal)
    else if (path && typeof path === 'string') showNotice(exportNoticeText(path, isUndecided))
  } catch (error) {
    showError(messageOf(error))
  }
}

/** The facts only help to name the file, so an export goes on without them. */
function factsOf(handle: NonNullable<EditorSession['handle']>): ExportFacts | undefined {
  try {
    return handle.exportFacts?.()
  } catch {
    return undefined
  }
}

/** `isUndecided`: the canvas shows something of AI that the person hasn't applied, and the file doesn't. */
export function exportNoticeText(path: string, isUndecided = false): string {
  const segments = path.split(path.includes('/') ? '/' : '\\').filter((segment) => segment !== '')
  const file = segments.at(-1) ?? path
  const place = segments.length > 1 ? ` to ${segments.at(-2)}` : ''
  return `Exported ${file}${place}${isUndecided ? ', without what AI suggests and you haven’t applied' : ''}`
}
