/*
 * Fills an attachment chip with the line that tells how the file will be used: a choice for
 * editable files, plain text for the rest. It holds no state, so a new choice goes up through
 * onIntent and shows once the row comes back changed.
 */
import type { AttachmentIntent, AttachmentRow } from 'renderer/bridge'
import { AttachmentChip } from '../attachments/AttachmentChip'
import { attachmentSource } from '../attachments/attachmentSource'

interface ComposerAttachmentProps {
  readonly row: AttachmentRow
  readonly designId: string
  /**
   * Locks removal and the choice of use, while the chip's source is passed on regardless.
   */
  readonly disabled: boolean
  readonly onRemove: () => void
  readonly onIntent: (intent: AttachmentIntent) => void
}

/** A file that goes with the next message, and what the agent is to do with it. */
export function ComposerAttachment({ row, designId, disabled, onRemove, onIntent }: ComposerAttachmentProps) {
  // A missing intent is displayed as 'reference', and nothing is reported until the person picks
  // something.
  const { name, ext, kind, canEdit, intent, readable } = row
  // Checked before the choice is offered, so a folder shows its fixed text even if its row says
  // canEdit.
  const folder = kind === 'folder'
  // Used for files that can't be edited: a readable one is a reference, any other is marked as
  // unsupported.
  const fileUse = readable ? 'Reference' : 'Unsupported file type'
  return (
    <AttachmentChip
      name={name}
      ext={ext}
      folder={folder}
      source={attachmentSource(row, designId)}
      onRemove={onRemove}
      removeDisabled={disabled}
    >
      {canEdit && !folder ? (
        <select
          aria-label={`Use ${name} as`}
          value={intent ?? 'reference'}
          disabled={disabled}
          onChange={({ target }) => onIntent(target.value as AttachmentIntent)}
        >
          <option value="reference">Reference</option>
          <option value="edit">Design to edit</option>
        </select>
      ) : folder ? (
        'Project folder · read in place'
      ) : (
        fileUse
      )}
    </AttachmentChip>
  )
}
