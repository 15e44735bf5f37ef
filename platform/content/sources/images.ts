/*
 * Lists the drawn pictures as image assets. The names and the common size come from the drawings,
 * and labels are added here; addresses follow from the name.
 */
import { addressIn, type ContentSource, label } from '../ContentSource'
import { pictureSize, pictures } from '../drawings/landscapes'

const id = 'zv.zelvan.image'

/**
 * Keyed by the names of the drawings, so a new drawing without a label fails the type check.
 */
const labels: Readonly<Record<keyof typeof pictures, readonly [en: string, de: string]>> = {
  dunes: ['Dunes', 'Dünen'],
  fjord: ['Fjord', 'Fjord'],
  forest: ['Forest', 'Wald'],
  night: ['Night', 'Nacht'],
  citrus: ['Citrus', 'Zitrusfrüchte'],
  papers: ['Paper circles', 'Papierkreise'],
  lavender: ['Lavender', 'Lavendel'],
  canyon: ['Canyon', 'Schlucht'],
  surf: ['Surf', 'Brandung'],
  terrazzo: ['Terrazzo', 'Terrazzo'],
  tiles: ['Tiles', 'Fliesen'],
}

export const pictureAddress = (name: string): string => addressIn(id, `pictures/${name}.webp`)

export const images: ContentSource = {
  id,
  assets: (Object.keys(pictures) as (keyof typeof pictures)[]).map((name) => {
    // The same address serves as the plain uri and as the sole entry of the source set, both with
    // the picture's size.
    const uri = pictureAddress(name)
    const [en, de] = labels[name]
    return {
      id: `${id}.${name}`,
      label: label(en, de),
      meta: {
        uri,
        thumbUri: addressIn(id, `thumbnails/${name}.webp`),
        mimeType: 'image/webp',
        kind: 'image',
        ...pictureSize,
      },
      payload: { sourceSet: [{ uri, ...pictureSize }] },
    }
  }),
}
