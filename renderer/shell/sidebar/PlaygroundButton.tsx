/**
 * An icon button that leaves the opening to its caller. The drawing is hidden from screen readers,
 * so this one text serves as both the button's name and its tooltip.
 */
const label = 'Open the editor playground in a new window'

export const PlaygroundButton = ({ onOpen }: { readonly onOpen: () => void }) => (
  <button type="button" className="sidebar-playground icon-button" aria-label={label} title={label} onClick={onOpen}>
    <PlaygroundIcon />
  </button>
)

/** A flask, and the arrow of a new window. */
const PlaygroundIcon = () => (
  <svg
    width="16"
    height="16"
    viewBox="0 0 256 256"
    fill="none"
    stroke="currentColor"
    strokeWidth="24"
    strokeLinecap="round"
    strokeLinejoin="round"
    aria-hidden="true"
  >
    <path data-part="flask" d="M60 60h64M74 60v56L33 196a16 16 0 0 0 14 24h90a16 16 0 0 0 14-24l-41-80V60" />
    <path data-part="arrow" d="M164 92l60-60M176 32h48v48" />
  </svg>
)
