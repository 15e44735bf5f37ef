/*
 * Draws the small square for an attachment, with a spoken label of its name and kind. The
 * preview's picture comes first; when it is missing or failed to load, `drawKind` falls back to a
 * folder's mosaic, the first lines of a text, or a mark for the kind. A play sign or a count is
 * laid over that where it applies.
 */
import { FileIcon } from '@phosphor-icons/react/dist/csr/File'
import { FileTextIcon } from '@phosphor-icons/react/dist/csr/FileText'
import { FilmStripIcon } from '@phosphor-icons/react/dist/csr/FilmStrip'
import { PlayIcon } from '@phosphor-icons/react/dist/csr/Play'
import { type ReactNode, useState } from 'react'
import type { AttachmentPreview, AttachmentSource } from 'renderer/bridge'
import { useFailedPicture } from 'renderer/interface'
import { attachmentKindLabel, attachmentKindOf, stripExtension } from 'renderer/rules'
import { AttachmentBadge, extensionMark } from './AttachmentBadge'
import { useAttachmentPreview } from './useAttachmentPreview'
import './attachments.css'

export interface AttachmentThumbProps {
  readonly name: string
  readonly ext: string
  readonly folder?: boolean
  readonly source?: AttachmentSource
}

const mostInMosaic = 4
const highestCount = 999
/** Times its height, or its width: beyond it a square would show no more than a piece of a logo. */
const longestInSquare = 2

/** A small picture of a file or folder: what is in it as far as that is known, else what kind it is. */
export function AttachmentThumb({ name, ext, folder = false, source }: AttachmentThumbProps) {
  const preview = useAttachmentPreview(source)
  const [failed, fail] = useFailedPicture(preview?.image)
  // Width divided by height, known only once the picture has loaded; 1 until then counts as
  // square. A picture of 300 by 100 gives 3 and is shown whole, as is 100 by 300 with 0.33, while
  // 200 by 100 gives exactly 2 and is not.
  const [ratio, setRatio] = useState(1)
  const kind = preview?.kind ?? attachmentKindOf(ext, folder)
  // A failed picture counts as none, which leads to `drawKind` instead of a broken image.
  const image = failed ? null : preview?.image
  // Only folders carry a count. The check below is against null, so an empty folder still shows 0;
  // 999 is shown as it is and 1000 becomes "999+".
  const count = folder ? preview?.count : null
  return (
    <span
      className={`attachment-thumb is-${kind}`}
      role="img"
      aria-label={`${name}, ${attachmentKindLabel(kind, ext, preview?.count)}`}
    >
      {image ? (
        <img
          src={image}
          alt=""
          draggable={false}
          className={ratio > longestInSquare || ratio < 1 / longestInSquare ? 'is-whole' : undefined}
          onLoad={({ currentTarget }) => setRatio(currentTarget.naturalWidth / currentTarget.naturalHeight)}
          onError={fail}
        />
      ) : (
        drawKind(kind, name, ext, preview)
      )}
      {kind === 'video' && image && <PlayIcon className="attachment-play" size={12} weight="fill" />}
      {count != null && <span className="attachment-count">{count > highestCount ? `${highestCount}+` : count}</span>}
    </span>
  )
}

/**
 * The order matters: contents come before marks. A folder without pictures falls through to the
 * default badge, and so does an image whose picture is missing.
 */
function drawKind(kind: string, name: string, ext: string, preview: AttachmentPreview | null): ReactNode {
  const { images, lines } = preview ?? {}
  if (kind === 'folder' && images?.length)
    return (
      <span className="attachment-mosaic">
        {images.slice(0, mostInMosaic).map((address) => (
          <img key={address} src={address} alt="" draggable={false} />
        ))}
      </span>
    )
  // A text of nothing but empty lines would leave the square blank, so it gets the mark below.
  if (kind === 'text' && lines?.some(Boolean)) return <span className="attachment-lines">{lines.join('\n')}</span>
  switch (kind) {
    case 'pdf':
      return <Mark icon={<FileIcon size={18} />} text="PDF" />
    case 'video':
      return <FilmStripIcon size={20} />
    case 'font':
      return <Mark icon={<span className="attachment-letters">Aa</span>} text={stripExtension(name)} />
    case 'text':
      return <Mark icon={<FileTextIcon size={18} />} text={extensionMark(ext, 'TEXT')} />
    default:
      return <AttachmentBadge ext={ext} folder={kind === 'folder'} />
  }
}

function Mark({ icon, text }: { readonly icon: ReactNode; readonly text: string }) {
  return (
    <span className="attachment-mark">
      {icon}
      <small>{text}</small>
    </span>
  )
}
