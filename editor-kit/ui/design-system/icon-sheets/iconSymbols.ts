import outlines from './outlines.json'

/** The symbols of an icon sheet as SVG text: a component shows one by a reference to its id. */
function iconSymbols(paths: Readonly<Record<string, string>>): string {
  return Object.keys(paths)
    .sort()
    .map(
      (name) =>
        `<symbol id="@zelvan/${name}" width="24" height="24" viewBox="0 0 24 24" fill="none">` +
        // The outlines stand on the icon library's grid of 256 units.
        `<path transform="scale(.09375)" fill="currentColor" fill-rule="evenodd" d="${paths[name]}"/></symbol>`,
    )
    .join('')
}

export const generalIconSymbols = iconSymbols(outlines.general)
export const fileIconSymbols = iconSymbols(outlines.files)
