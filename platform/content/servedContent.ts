import { contentFolder } from 'editor-kit/module'
import { fontFileName, installedFont, installedLicence, shippedTypefaces, typefaceSource } from './typefaces'

/** Where editors look for content, below the page: in the place that saved designs name, and with their own files. */
const folders = [contentFolder, 'assets']

/** Sources that hosts of earlier versions know by another name. */
const formerNames = {
  'zv.zelvan.vectorpath': 'zv.zelvan.vector.shape',
  'zv.zelvan.colors.defaultPalette': 'zv.zelvan.color.palette',
  'zv.zelvan.captionPresets': 'zv.zelvan.caption.presets',
  'zv.zelvan.textComponents': 'zv.zelvan.text.components',
}

/** Pictures that furnish new designs. */
export const samplesFolder = 'platform/content/samples'

interface Served {
  readonly address: string
  readonly from: string
}

/** The content files, with the fonts and their licences out of their packages. */
const contentIn = (folder: string): readonly Served[] => [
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
  ...Object.entries(formerNames).map(([former, id]) => ({
    address: `${folder}/${former}/content.json`,
    from: `platform/content/assets/${id}/content.json`,
  })),
  { address: folder, from: 'platform/content/assets' },
]

/** What the page serves of all this. Paths are those of the checkout. */
export const servedContent: readonly Served[] = [
  ...folders.flatMap(contentIn),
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
]
