import type { ResultAsset } from 'editor-kit/module'
import type { AssetLibraryEntry, CardBackground } from 'editor-kit/ui/stores'
import type { Translate } from 'editor-kit/ui/translations'

/** Presets from former configurations have neither a name nor a picture of their own. */
const isMigrated = ({ meta }: ResultAsset) => String(meta?.migrated) === 'true'

/** The view box, and the longer side of what is drawn in it. */
const box = 24
const room = 22

function outline(width: number, height: number): CardBackground {
  const scale = Math.min(room / width, room / height)
  const [w, h] = [width * scale, height * scale]
  return {
    type: 'svgVectorPath',
    viewBox: `0 0 ${box} ${box}`,
    d: `M${(box - w) / 2} ${(box - h) / 2}h${w}v${h}h${-w}Z`,
    width: 40,
    height: 40,
    fill: '#F0F2F3',
  }
}

/** Cards of formats for pages or crops, with their names below. */
export const presetCards = (kind: 'document' | 'crop', translate: Translate) =>
  ({
    showGroupOverview: true,
    gridColumns: 3,
    gridItemHeight: 'square',
    gridBackgroundType: 'cover',
    previewLength: 3,
    cardLabel: (asset: ResultAsset) =>
      isMigrated(asset) ? translate(`preset.${kind}.${asset.id}`, { defaultValue: asset.id }) : asset.label,
    cardLabelPosition: () => 'below',
    cardBackgroundPreferences(asset: ResultAsset): CardBackground {
      const preset = asset.payload?.transformPreset
      if (isMigrated(asset) && preset?.type === 'FixedSize') return outline(preset.width, preset.height)
      return { type: 'image', url: asset.meta?.thumbUri ?? '' }
    },
  }) satisfies Partial<AssetLibraryEntry>
