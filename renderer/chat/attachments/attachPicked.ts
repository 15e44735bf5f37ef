import { messageOf } from 'basics/words'
import { type AttachmentPick, type AttachmentRow, invoke } from 'renderer/bridge'
import type { FailedPick } from 'renderer/rules'

interface Attached {
  /** The design's attachments after the last one that succeeded; nothing when none did. */
  readonly rows?: readonly AttachmentRow[]
  readonly failed: readonly FailedPick[]
}

/** Attaches one after the other. What fails is told with its reason and doesn't keep the others from going on. */
export async function attachPicked(id: string, picks: readonly AttachmentPick[]): Promise<Attached> {
  let rows: readonly AttachmentRow[] | undefined
  const failed: FailedPick[] = []
  for (const pick of picks) {
    try {
      rows = await attach(id, pick)
    } catch (error) {
      failed.push({ pick, message: messageOf(error) })
    }
  }
  return { rows, failed }
}

const attach = (id: string, { kind, path }: AttachmentPick): Promise<readonly AttachmentRow[]> =>
  kind === 'folder'
    ? invoke('attachments', { id, operation: 'addFolder', path })
    : invoke('attachments', { id, operation: 'add', paths: [path] })
