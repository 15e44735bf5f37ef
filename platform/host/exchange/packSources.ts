/*
 * Turns a pack's pictures and the fonts and swatches of its styles into sources of assets, each
 * written out as JSON text. A kind without assets gives no source, so the list holds none to
 * three, with images before typefaces and typefaces before colors.
 */
import { rgbaOf } from 'basics/colors'
import { fontWeightName } from 'editor-kit/module'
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
  // The id, such as harbour.set.images, stands both beside the JSON and inside it.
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

/**
 * The media type is read from the front of a data address. Without a match it is undefined, and
 * the JSON leaves it out.
 */
const pictureAsset = ({ name, address, width, height }: PackPicture) => ({
  id: name,
  label: { en: name },
  meta: { uri: address, thumbUri: address, mimeType: /^data:([^;,]+)/.exec(address)?.[1], width, height },
})

/**
 * The style's id in front keeps swatches of two styles apart.
 */
const colorAssets = ({ id, document }: StoredStyle) =>
  document.swatches.map(({ id: swatch, name, hex }) => ({
    id: `${id}.${swatch}`,
    label: { en: name },
    payload: { color: { colorSpace: 'sRGB', ...rgbaOf(hex) } },
  }))

/**
 * A family without files is left out, as there is nothing to point to. An italic of weight 700 is
 * called "700 Italic", and a font without a weight "Regular", with 400 as its weight.
 */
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
            weight: fontWeightName(weight ?? 400),
            style,
          })),
        },
      },
    }))
