/*
 * Draws a button for each entry of `views` and marks the current one as pressed. It keeps no
 * state, so a click shows only once the owner passes the new `view` back.
 */
import { ListBulletsIcon } from '@phosphor-icons/react/dist/csr/ListBullets'
import { SquaresFourIcon } from '@phosphor-icons/react/dist/csr/SquaresFour'
import type { LibraryView } from 'renderer/interface'

/**
 * `as const` keeps each `view` a literal, which `onChange` needs for its `LibraryView`.
 */
const views = [
  { view: 'tiles', label: 'Tiles', Icon: SquaresFourIcon },
  { view: 'list', label: 'List', Icon: ListBulletsIcon },
] as const

interface Properties {
  readonly view: LibraryView
  readonly onChange: (view: LibraryView) => void
}

export const LibraryViewToggle = ({ view: current, onChange }: Properties) => (
  <fieldset className="library-views" aria-label="View">
    {views.map(({ view, label, Icon }) => (
      <button
        key={view}
        type="button"
        className="icon-button"
        aria-label={label}
        title={label}
        aria-pressed={view === current}
        onClick={() => onChange(view)}
      >
        <Icon size={16} />
      </button>
    ))}
  </fieldset>
)
