import files from './outlines/files.json'
import general from './outlines/general.json'
import plugins from './outlines/plugins.json'

/** The symbols of an icon sheet as SVG text: a component shows one by a reference to its id. */
function iconSymbols(outlines: Readonly<Record<string, string>>): string {
  return Object.entries(outlines)
    .map(
      ([name, outline]) =>
        `<symbol id="@zelvan/${name}" width="24" height="24" viewBox="0 0 24 24" fill="none">` +
        // The outlines stand on the icon library's grid of 256 units.
        `<path transform="scale(.09375)" fill="currentColor" fill-rule="evenodd" d="${outline}"/></symbol>`,
    )
    .join('')
}

export const generalIconSymbols = iconSymbols(general)
export const fileIconSymbols = iconSymbols(files)

/** The icon set of a plugin, as the editor's interface takes it. */
export function pluginIconSet(id: keyof typeof plugins): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" display="none" aria-hidden="true">${iconSymbols(plugins[id])}</svg>`
}
