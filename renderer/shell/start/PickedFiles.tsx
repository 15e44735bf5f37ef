/*
 * Lists what is attached to the next design, from the `picks` kept in the studio's `start`, and
 * lets each be removed.
 */
import { AttachmentChip } from 'renderer/chat/attachments'
import { baseName } from 'renderer/rules'
import { useStudio } from '../studio/StudioContext'
import { useWatched } from '../studio/Watched'

/** The files and folders that the next design begins with. */
export function PickedFiles() {
  const { picks, removePick } = useStudio().start
  const picked = useWatched(picks)
  // With nothing picked, no empty list is left for a screen reader to announce.
  if (picked.length === 0) return null
  return (
    <ul className="composer-picks" aria-label="Attached files">
      {picked.map(({ kind, path }) => {
        // Only the last part of the path is shown, but the full path is the key and what
        // `removePick` receives, so a path must not occur twice.
        const name = baseName(path)
        const isFolder = kind === 'folder'
        return (
          <li key={path}>
            <AttachmentChip
              name={name}
              title={path}
              ext={isFolder ? '' : extensionOf(name)}
              folder={isFolder}
              source={{ path }}
              onRemove={() => removePick(path)}
            >
              {isFolder ? 'Project folder · read in place' : 'Reference'}
            </AttachmentChip>
          </li>
        )
      })}
    </ul>
  )
}

/**
 * `a.tar.gz` gives `gz`, and `README` gives an empty string. Without the check, `lastIndexOf`
 * would return -1 and the whole name would pass for the ending.
 */
const extensionOf = (name: string): string => (name.includes('.') ? name.slice(name.lastIndexOf('.') + 1) : '')
