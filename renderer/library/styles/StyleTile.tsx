/*
 * Turns a style into a library tile with a badge, a line of details and a menu. Whether the style
 * belongs to an installed pack decides most of it: such a style is read-only and can be duplicated
 * or removed with its pack, while another can be deleted or made into a pack. Menu actions go to
 * the host, and their failures come back as messages through onError. Nothing is changed locally.
 */
import { CopyIcon } from '@phosphor-icons/react/dist/csr/Copy'
import { PackageIcon } from '@phosphor-icons/react/dist/csr/Package'
import { ShapesIcon } from '@phosphor-icons/react/dist/csr/Shapes'
import { TrashIcon } from '@phosphor-icons/react/dist/csr/Trash'
import { messageOf } from 'basics/words'
import { useState } from 'react'
import { invoke, type StyleSummary, type Time } from 'renderer/bridge'
import { confirmed } from 'renderer/interface'
import { packRemovalText, trashConfirmText } from 'renderer/rules'
import { EditedTime } from '../collection/EditedTime'
import { LibraryTile } from '../collection/LibraryTile'
import { memoTile } from '../collection/memoTile'
import { closingFirst, type TileMenuEntry } from '../collection/TileMenu'
import { StylePicture } from '../pictures/StylePicture'

interface Properties {
  readonly kit: StyleSummary
  readonly now: Time
  readonly onOpen: (kit: StyleSummary) => void
  readonly onError: (message: string) => void
  /**
   * Without it the menu has no entry for making a pack.
   */
  readonly onCreatePack?: (kit: StyleSummary) => void
}

export const StyleTile = memoTile(
  function StyleTile({ kit, now, onOpen, onError, onCreatePack }: Properties) {
    // Held here so that the menu can be closed before the chosen action runs.
    const [menuOpen, setMenuOpen] = useState(false)
    const { id, name, pack, problems, updatedAt } = kit
    // A pack outranks problems: a pack's style with 2 problems says "Pack", any other says "2 to
    // fix". With 0 or no count there is no badge.
    const badge = pack ? 'Pack' : problems ? `${problems} to fix` : null
    return (
      <LibraryTile
        id={id}
        kind="style"
        title={name}
        thumbnail={<StylePicture kit={kit} />}
        badges={badge && <span className="library-tile-mark badge">{badge}</span>}
        icon={<ShapesIcon size={20} />}
        meta={[
          'Style',
          ...(pack ? [`From ${pack}, read-only`] : []),
          ...(kit.ready ? [] : [kit.level === 'invalid' ? 'Not started' : 'Draft']),
          ...(updatedAt == null ? [] : [<EditedTime key="edited" time={updatedAt} now={now} />]),
        ]}
        onOpen={() => onOpen(kit)}
        menu={closingFirst(menuOf(kit, onError, onCreatePack), () => setMenuOpen(false))}
        menuOpen={menuOpen}
        onMenuOpenChange={setMenuOpen}
      />
    )
  },
  ({ kit }) => kit.updatedAt,
)

function menuOf(
  kit: StyleSummary,
  onError: Properties['onError'],
  onCreatePack: Properties['onCreatePack'],
): readonly TileMenuEntry[] {
  const { id, name, pack } = kit
  /** The next push shows what has changed. */
  const send = (request: Promise<unknown>) => request.catch((error) => onError(messageOf(error)))
  // Returns early, so deleting and packing are never offered for a pack's style.
  if (pack) {
    return [
      { label: 'Duplicate to edit', Icon: CopyIcon, onSelect: () => send(invoke('brandDuplicate', { id })) },
      {
        label: 'Remove pack',
        Icon: TrashIcon,
        danger: true,
        // A refused question ends here and sends nothing. The request carries the pack's id, not
        // the style's, so it concerns the whole pack and not this tile alone.
        onSelect: async () => (await confirmed(packRemovalText(pack))) && send(invoke('packRemove', { id: pack })),
      },
    ]
  }
  return [
    ...(onCreatePack ? [{ label: 'Create pack…', Icon: PackageIcon, onSelect: () => onCreatePack(kit) }] : []),
    {
      label: 'Delete',
      Icon: TrashIcon,
      danger: true,
      // Also asks first, but names the style and sends the style's own id.
      onSelect: async () => (await confirmed(trashConfirmText({ title: name }))) && send(invoke('brandDelete', { id })),
    },
  ]
}
