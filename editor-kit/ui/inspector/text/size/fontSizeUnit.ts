import type { TrelvoEngine } from 'editor-kit/engine'
import type { FontSizeUnit as Unit } from 'editor-kit/module'
import { useEditorSDK } from 'editor-kit/ui/editor-context'

/** How font sizes are shown and typed, which may be in another unit than the scene keeps them in. */
export interface FontSizeUnit {
  readonly unit: Unit
  readonly unitLabel: 'px' | 'pt'
  readonly fromSceneUnit: (size: number) => number
  readonly toSceneUnit: (size: number) => number
}

/** To be read by a part that follows the design. */
export function useFontSizeUnit(): FontSizeUnit {
  const { engine, feature } = useEditorSDK()
  return fontSizeUnit(engine, feature.isEnabled('zv.zelvan.scene.fontSizeUnit'))
}

const pointsPerInch = 72

/** Where the unit can't be chosen, it is points. */
export function fontSizeUnit({ block, scene }: Pick<TrelvoEngine, 'block' | 'scene'>, isChosen: boolean): FontSizeUnit {
  const id = scene.get()
  const kept = id === null ? 'Point' : scene.getFontSizeUnit()
  const unit = isChosen ? kept : 'Point'
  const factor = id === null || unit === kept ? 1 : block.getFloat(id, 'scene/dpi') / pointsPerInch
  return {
    unit,
    unitLabel: unit === 'Pixel' ? 'px' : 'pt',
    fromSceneUnit: (size) => (size > 0 ? size / factor : size),
    toSceneUnit: (size) => (size > 0 ? size * factor : size),
  }
}

export const smallestFontSize = 0.1

export const roundFontSize = (size: number): number => Math.round(100 * size) / 100
