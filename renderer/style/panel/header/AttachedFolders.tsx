/*
 * Lists the folders attached to a conversation, each with a button that asks the host to remove
 * it. The list itself isn't changed here: a removed folder goes once the folders prop comes
 * without it, and a failure is reported through onError.
 */
import { FolderIcon } from '@phosphor-icons/react/dist/csr/Folder'
import { XIcon } from '@phosphor-icons/react/dist/csr/X'
import { messageOf } from 'basics/words'
import { invoke } from 'renderer/bridge'
import './sources.css'

interface AttachedFoldersProps {
  readonly designId: string
  readonly folders: readonly string[]
  readonly onError: (message: string) => void
}

/**
 * Splits at both kinds of slash and takes the last part that isn't empty, so "/work/brand/" gives
 * "brand". A path of slashes alone, such as "/", is shown as it is.
 */
const folderName = (path: string) => path.split(/[\\/]/).findLast(Boolean) ?? path

/** The folders that the agent reads for this conversation. */
export function AttachedFolders({ designId, folders, onError }: AttachedFoldersProps) {
  if (!folders.length) return null
  return (
    <section className="style-folders" aria-label="Attached folders">
      <h3>Attached folders</h3>
      {folders.map((path) => (
        <div key={path} className="style-folder">
          <FolderIcon size={16} aria-hidden="true" />
          <span title={path}>{folderName(path)}</span>
          <button
            type="button"
            className="delete-button is-chip"
            aria-label={`Remove ${folderName(path)}`}
            title="Remove"
            onClick={() =>
              invoke('styleFolderRemove', { id: designId, path }).catch((error) => onError(messageOf(error)))
            }
          >
            <XIcon size={12} aria-hidden="true" />
          </button>
        </div>
      ))}
    </section>
  )
}
