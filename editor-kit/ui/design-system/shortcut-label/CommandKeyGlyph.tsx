/** The sign on a Mac's command key. */
export const CommandKeyGlyph = () => (
  <svg
    aria-hidden="true"
    width="12"
    height="12"
    viewBox="0 0 12 12"
    fill="none"
    stroke="currentColor"
    strokeLinejoin="round"
  >
    <path d="M4 4h4v4H4zM4 4H2.5A1.5 1.5 0 1 1 4 2.5zM8 4V2.5A1.5 1.5 0 1 1 9.5 4zM8 8h1.5A1.5 1.5 0 1 1 8 9.5zM4 8v1.5A1.5 1.5 0 1 1 2.5 8z" />
  </svg>
)
