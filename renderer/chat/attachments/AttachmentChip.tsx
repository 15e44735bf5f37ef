/*
 * Draws one attached file or folder with its thumbnail, name and note, and a remove button where
 * the owner hands in a handler. The preview and the kind decide whether the thumbnail becomes a
 * button that opens the viewer. Chip and thumbnail ask for the same source's preview, and the
 * hook's shared cache lets both wait on one request.
 */
import { XIcon } from '@phosphor-icons/react/dist/csr/X'
import { type ReactNode, useState } from 'react'
import { attachmentKindOf } from 'renderer/rules'
import { AttachmentThumb, type AttachmentThumbProps } from './AttachmentThumb'
import { AttachmentViewer } from './AttachmentViewer'
import { useAttachmentPreview } from './useAttachmentPreview'
import './attachments.css'

interface AttachmentChipProps extends AttachmentThumbProps {
  /** The tooltip, where the name doesn't say enough. */
  readonly title?: string
  /** Stands under the name: what the file is for. */
  readonly children?: ReactNode
  readonly onRemove?: () => void
  readonly removeDisabled?: boolean
}

/** One attached file or folder. What can be looked at opens with a press on its picture. */
export function AttachmentChip({ title, children, onRemove, removeDisabled, ...file }: AttachmentChipProps) {
  const { name, ext, folder, source } = file
  const preview = useAttachmentPreview(source)
  const [viewing, setViewing] = useState(false)
  // The preview's kind wins once it is there; until then, or without one, the extension and the
  // folder flag decide.
  const kind = preview?.kind ?? attachmentKindOf(ext, folder)
  // An image opens by its kind alone, even while its preview is pending. A pdf, video or font
  // needs a preview picture first, so a pdf with a null preview stays a plain thumbnail.
  const hasPicture = kind === 'image' || (['pdf', 'video', 'font'].includes(kind) && !!preview?.image)
  // Stays undefined without a source too, so whatever tests `viewable` below also has something to
  // hand to the viewer.
  const viewable = hasPicture ? source : undefined

  return (
    <>
      <div className={`chat-attachment${viewable ? ' is-openable' : ''}`} title={title ?? name}>
        {viewable ? (
          <button
            type="button"
            className="chat-attachment-open"
            aria-label={`Open ${name}`}
            onClick={() => setViewing(true)}
          >
            <AttachmentThumb {...file} />
          </button>
        ) : (
          <AttachmentThumb {...file} />
        )}
        <div className="chat-attachment-text">
          <span className="chat-attachment-name">{name}</span>
          <span className="chat-attachment-use">{children}</span>
        </div>
        {onRemove && (
          <button
            type="button"
            className="chat-attachment-remove"
            aria-label={`Remove ${name}`}
            disabled={removeDisabled}
            onClick={onRemove}
          >
            <XIcon size={10} weight="bold" />
          </button>
        )}
      </div>
      {viewing && viewable && <AttachmentViewer name={name} source={viewable} onClose={() => setViewing(false)} />}
    </>
  )
}
