import type { PackSource } from 'renderer/bridge'
import { brandFileUrl } from 'renderer/rules'
import type { StoredStyle } from '../store/records'

interface PackPicture {
  readonly name: string
  readonly address: string
  readonly width: number
  readonly height: number
}

/** The content of an installed pack that the editor's libraries offer: from its styles, and the pictures that came with it. */
export function packSources(
  packId: string,
  styles: readonly StoredStyle[],
  pictures: readonly PackPicture[],
): PackSource[] {
  const source = (kind: PackSource['kind'], assets: readonly object[]) => {
    const id = `${packId}.${kind}`
    return assets.length > 0 ? [{ id, kind, json: JSON.stringify({ version: '3.0.0', id, assets }) }] : []
  }
  return [
    ...source('images', pictures.map(pictureAsset)),
    ...source('typefaces', styles.flatMap(typefaceAssets)),
    ...source('colors', styles.flatMap(colorAssets)),
  ]
}

const pictureAsset = ({ name, address, width, height }: PackPicture) => ({
  id: name,
  label: { en: name },
  meta: { uri: address, thumbUri: address, mimeType: /^data:([^;,]+)/.exec(address)?.[1], width, height },
})

const colorAssets = ({ id, document }: StoredStyle) =>
  document.swatches.map(({ id: swatch, name, hex }) => {
    const [r, g, b] = [1, 3, 5].map((at) => Number.parseInt(hex.slice(at, at + 2), 16) / 255)
    return { id: `${id}.${swatch}`, label: { en: name }, payload: { color: { colorSpace: 'sRGB', r, g, b, a: 1 } } }
  })

const typefaceAssets = ({ id, document }: StoredStyle) =>
  document.fonts
    .filter(({ files }) => files.length > 0)
    .map(({ family, files }) => ({
      id: `${id}.${family}`,
      label: { en: family },
      payload: {
        typeface: {
          name: family,
          fonts: files.map(({ file, weight, style }) => ({
            uri: brandFileUrl(id, file),
            subFamily: `${weight ?? 'Regular'}${style === 'italic' ? ' Italic' : ''}`,
            weight: weightNames[weight ?? 400] ?? 'normal',
            style,
          })),
        },
      },
    }))

const weightNames: Readonly<Record<number, string>> = {
  100: 'thin',
  200: 'extraLight',
  300: 'light',
  400: 'normal',
  500: 'medium',
  600: 'semiBold',
  700: 'bold',
  800: 'extraBold',
  900: 'heavy',
}
