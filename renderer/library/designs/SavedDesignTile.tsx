/*
 * Draws one saved design as a tile with its picture, the time of its last saving and a menu. The
 * same tile serves for opening and for choosing files: whether selected is defined decides what a
 * press does, whether a checkbox is shown and which actions the menu has. It keeps no state, and
 * reports each act to the library together with its item.
 */
import { FolderOpenIcon } from '@phosphor-icons/react/dist/csr/FolderOpen'
import { TrashIcon } from '@phosphor-icons/react/dist/csr/Trash'
import type { LibraryDesign, Time } from 'renderer/bridge'
import { EditedTime } from '../collection/EditedTime'
import { LibraryTile } from '../collection/LibraryTile'
import { memoTile } from '../collection/memoTile'
import { closingFirst } from '../collection/TileMenu'
import { Picture } from '../pictures/Picture'

interface Properties {
  readonly item: LibraryDesign
  readonly now: Time
  readonly menuOpen: boolean
  /** Nothing while files aren't chosen for a pack. */
  readonly selected: boolean | undefined
  readonly onOpen: (item: LibraryDesign) => void
  readonly onToggle: (item: LibraryDesign) => void
  /**
   * Reports the wanted state, true for open; the library decides whose menu is open.
   */
  readonly onMenu: (item: LibraryDesign, open: boolean) => void
  readonly onReveal: (item: LibraryDesign) => void
  readonly onDelete: (item: LibraryDesign) => void
}

export const SavedDesignTile = memoTile(
  function SavedDesignTile({ item, now, menuOpen, selected, ...on }: Properties) {
    const { uri, title, thumbnail, savedAt, unsaved } = item
    // False is not the same as undefined: it means that files are being chosen and this one isn't
    // among them.
    const isSelecting = selected !== undefined
    // Delete is left out while files are chosen, so a file can't be deleted from here while it is
    // in the selection.
    const actions = [
      { label: 'Show in Finder', Icon: FolderOpenIcon, onSelect: () => on.onReveal(item) },
      ...(isSelecting ? [] : [{ label: 'Delete', Icon: TrashIcon, danger: true, onSelect: () => on.onDelete(item) }]),
    ]
    // A file without a saving time shows none, and an unsaved one has no actions, just the note.
    // Each action is given a way to close this tile's menu.
    return (
      // Always a box of its own, so that choosing files doesn't build their tiles anew.
      <div className={isSelecting ? 'library-select' : undefined}>
        {isSelecting && (
          <input type="checkbox" aria-label={`Select ${title}`} checked={selected} onChange={() => on.onToggle(item)} />
        )}
        <LibraryTile
          id={uri}
          kind="design"
          title={title}
          thumbnail={
            <Picture src={thumbnail}>
              <span className="library-tile-empty">No preview yet</span>
            </Picture>
          }
          meta={savedAt == null ? [] : [<EditedTime key="saved" time={savedAt} now={now} />]}
          deed={isSelecting ? 'Select' : 'Open'}
          onOpen={() => (isSelecting ? on.onToggle : on.onOpen)(item)}
          menu={unsaved ? [] : closingFirst(actions, () => on.onMenu(item, false))}
          menuOpen={menuOpen}
          onMenuOpenChange={(open) => on.onMenu(item, open)}
          menuNote="Open it to rename or change it."
        />
      </div>
    )
  },
  ({ item }) => item.savedAt,
)
