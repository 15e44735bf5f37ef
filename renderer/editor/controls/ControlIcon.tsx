/** What the controls show, as filled or drawn paths in a square of 16. */
const paths = {
  undo: 'M6.6 2.4 2.5 6.5l4.1 4.1V8h3.1a2.6 2.6 0 0 1 0 5.2H6v1.3h3.7a3.9 3.9 0 0 0 0-7.8H6.6Z',
  redo: 'm9.4 2.4 4.1 4.1-4.1 4.1V8H6.3a2.6 2.6 0 0 0 0 5.2H10v1.3H6.3a3.9 3.9 0 0 1 0-7.8h3.1Z',
  newPage:
    'M3.5 1.5h6l3 3v2.7h-1.3V5.4H8.6V2.8H4.8v10.4h3.4v1.3H3.5Zm7.7 7.1h1.3v2.2h2.2v1.3h-2.2v2.2h-1.3v-2.2H9v-1.3h2.2Z',
  zones: 'M1.75 3.75a2 2 0 0 1 2-2h8.5a2 2 0 0 1 2 2v8.5a2 2 0 0 1-2 2h-8.5a2 2 0 0 1-2-2ZM5 5h6v6H5Z',
  preview:
    'M4.5 3.5c0-1 .75-1.75 1.75-1.75h3.5c1 0 1.75.75 1.75 1.75v9c0 1-.75 1.75-1.75 1.75h-3.5c-1 0-1.75-.75-1.75-1.75ZM7 12h2',
  more: 'M4.5 6.5 8 10l3.5-3.5Z',
  chosen: 'm3.5 8.5 3 3 6-7',
}

/**
 * A name listed here gets the class `is-drawn`, the others get no class at all. A new path needs
 * an entry here only if it should carry that class, and the type rejects names that `paths`
 * doesn't have.
 */
const drawn: readonly (keyof typeof paths)[] = ['zones', 'preview', 'chosen']

/**
 * The svg is hidden from assistive technology, so the button around it must bring its own label.
 */
export function ControlIcon({ name }: { readonly name: keyof typeof paths }) {
  return (
    <svg viewBox="0 0 16 16" aria-hidden="true" className={drawn.includes(name) ? 'is-drawn' : undefined}>
      <path d={paths[name]} />
    </svg>
  )
}
