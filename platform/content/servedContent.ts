import { motionCards } from './drawings/motion'
import { fontFileName, installedFont, installedLicence, shippedTypefaces, typefaceSource } from './typefaces'

/** The folder below the page in which the editor looks for content. */
const folder = 'content/packages/zelvan/trelvo-js/1.85.3/assets'

/** The content files, with the fonts and their licences out of their packages. Paths are those of the checkout. */
export const servedContent: readonly { readonly address: string; readonly from: string }[] = [
  ...shippedTypefaces.flatMap((typeface) => {
    const { files, name } = typeface
    const fonts = `${folder}/${typefaceSource}/fonts`
    const places = new Map(files.map((file) => [fontFileName(typeface, file), installedFont(typeface, file)]))
    return [
      ...[...places].map(([file, place]) => ({ address: `${fonts}/${file}`, from: `node_modules/${place}` })),
      {
        address: `${fonts}/licences/${name.toLowerCase().replaceAll(' ', '-')}.txt`,
        from: `node_modules/${installedLicence(typeface)}`,
      },
    ]
  }),
  { address: folder, from: 'platform/content/assets' },
  // The editor looks for these beside the engine.
  ...Object.keys(motionCards).map((id) => ({ address: `assets/${id}`, from: `platform/content/assets/${id}` })),
]
