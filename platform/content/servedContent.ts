import { motionCards } from './drawings/motion'
import { fontFileName, installedFont, installedLicence, shippedTypefaces, typefaceSource } from './typefaces'

/** The folder below the page in which the editor looks for content. */
const folder = 'content/packages/zelvan/trelvo-js/1.85.3/assets'

/** Pictures that furnish new designs. */
export const samplesFolder = 'platform/content/samples'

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
  // These lie beside the page itself.
  ...[
    'apparel',
    'mockup-dark.svg',
    'mockup-light.svg',
    'sample-leaf-2.svg',
    'sample-leaf.svg',
    'sample-photo.png',
    'shirt-back.svg',
    'shirt-front.svg',
  ].map((name) => ({ address: name, from: `${samplesFolder}/${name}` })),
  // The editor looks for these beside the engine.
  ...Object.keys(motionCards).map((id) => ({ address: `assets/${id}`, from: `platform/content/assets/${id}` })),
]
