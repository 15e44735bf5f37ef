import { FolderIcon } from '@phosphor-icons/react/dist/csr/Folder'

const mostLetters = 5

/** An extension as a picture can hold it: "JSON", or the fallback for a file without one. */
export const extensionMark = (ext: string, fallback: string): string =>
  ext.toUpperCase().slice(0, mostLetters) || fallback

interface AttachmentBadgeProps {
  readonly ext: string
  readonly folder?: boolean
}

/** What stands for a file of which nothing can be shown. */
export function AttachmentBadge({ ext, folder }: AttachmentBadgeProps) {
  return (
    <span className={`attachment-badge${folder ? ' is-folder' : ''}`}>
      {folder ? <FolderIcon size={18} weight="fill" aria-label="Folder" /> : extensionMark(ext, 'FILE')}
    </span>
  )
}
