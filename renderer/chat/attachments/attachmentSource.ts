import type { AttachmentRow, AttachmentSource, MessageAttachment } from 'renderer/bridge'

/** How an attachment is addressed: by its own path, else through its design; not at all without either. */
export function attachmentSource(
  { id, ext, kind, file }: Pick<AttachmentRow | MessageAttachment, 'id' | 'ext' | 'kind' | 'file'>,
  designId?: string,
): AttachmentSource | undefined {
  if (file) return { path: file }
  if (!designId) return undefined
  return { id: designId, attachmentId: id, ext, ...(kind === 'folder' && { folder: true }) }
}
