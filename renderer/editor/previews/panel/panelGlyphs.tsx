/**
 * Draws the panel's small line icons, each looked up by name as one path on a square of 16 units.
 */
const outlines = {
  expand: 'M9.5 2.5h4v4M13.5 2.5 9 7M6.5 13.5h-4v-4M2.5 13.5 7 9',
  collapse: 'M13 7H9V3M9 7l4.5-4.5M3 9h4v4M7 9l-4.5 4.5',
  close: 'M3.5 3.5l9 9M12.5 3.5l-9 9',
  back: 'M10 3.5 5.5 8l4.5 4.5',
  forward: 'M6 3.5 10.5 8 6 12.5',
} as const

export function PanelGlyph({ name }: { readonly name: keyof typeof outlines }) {
  return (
    <svg className="wvq-panel-glyph" viewBox="0 0 16 16" aria-hidden="true">
      <path d={outlines[name]} />
    </svg>
  )
}
