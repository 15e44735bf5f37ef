import type { ResultAsset } from 'editor-kit/module'
import type { AssetLibraryEntry, CardBackground } from 'editor-kit/ui/stores'
import type { Translate } from 'editor-kit/ui/translations'

const struckOut: CardBackground = {
  type: 'svgVectorPath',
  viewBox: '0 0 24 24',
  d: 'M3 12a9 9 0 1 1 18 0 9 9 0 0 1-18 0Zm3.394 4.192a7 7 0 0 1 9.799-9.799l-9.8 9.8Zm1.414 1.414a7 7 0 0 0 9.799-9.799l-9.8 9.8Z',
  width: 40,
  height: 40,
  fillRule: 'evenodd',
  clipRule: 'evenodd',
}

interface MotionCards {
  /** What stands before the preset's name in its id. */
  readonly separator: '/' | '.'
  /** The start of the labels' keys. */
  readonly labels: string
  readonly pictures: string
  readonly translate: Translate
}

/** Cards of what moves, each with a picture of that among the editor's own files. */
export function motionCards({ separator, labels, pictures, translate }: MotionCards) {
  const nameOf = ({ id }: ResultAsset) => id.slice(id.lastIndexOf(separator) + 1)
  return {
    gridColumns: 3,
    gridItemHeight: 'square',
    gridBackgroundType: 'cover',
    previewLength: 3,
    previewBackgroundType: 'cover',
    cardLabel: (asset) => translate(`${labels}.${nameOf(asset)}`),
    cardLabelPosition: () => 'below',
    cardBackgroundPreferences(asset) {
      const name = nameOf(asset)
      return name === 'none' ? struckOut : { type: 'image', url: `${pictures}/thumbnails/${name}.png` }
    },
  } satisfies Partial<AssetLibraryEntry>
}
