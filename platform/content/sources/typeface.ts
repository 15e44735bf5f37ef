/*
 * Lists each shipped typeface as an asset, with its name in lower case and hyphens as the id: DM
 * Sans ends in dm-sans.
 */
import type { ContentSource } from '../ContentSource'
import { shippedTypefaces, typefaceNamed, typefaceSource } from '../typefaces'

export const typeface: ContentSource = {
  id: typefaceSource,
  assets: shippedTypefaces.map(({ name }) => ({
    id: `${typefaceSource}.${name.toLowerCase().replaceAll(' ', '-')}`,
    label: { en: name },
    groups: ['latin'],
    meta: { languages: 'latin' },
    payload: { typeface: typefaceNamed(name) },
  })),
}
