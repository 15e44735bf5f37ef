/*
 * Crops a block to a preset from an asset source, and on request leaves the person in the crop
 * mode to adjust it. The block and the source are checked before the preset is fetched, so a bad
 * id throws with nothing changed. The mode then decides how far to go: a comparison of the frame
 * with the preset may end the work early, and a silent crop ends once the preset is applied. Both
 * ways of applying go through one helper that lifts the resize setting for pages.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId, DesignUnit, TransformPreset } from 'editor-kit/module'
import { convertDesignUnit, isPageBlock } from 'editor-kit/ui/design-rules'
import type { EditorObject } from 'editor-kit/ui/editor-context'

export interface ForceCropOptions {
  readonly sourceId: string
  readonly presetId: string
  /** `silent` only crops; `always` lets the person choose the cut, `ifNeeded` only when the block doesn't fit the preset. */
  readonly mode?: 'silent' | 'always' | 'ifNeeded'
}

export async function forceCrop(
  { engine, feature }: EditorObject,
  block: BlockId,
  { sourceId, presetId, mode = 'silent' }: ForceCropOptions,
): Promise<void> {
  if (!engine.block.isValid(block)) throw new Error(`The selected block with id ${block} is not valid.`)
  if (!engine.block.supportsCrop(block))
    throw new Error(`The selected block with id ${block} does not support cropping.`)
  if (!engine.asset.findAllSources().includes(sourceId))
    throw new Error(
      `The source with id ${sourceId} does not exist. Please make sure the source is available or you're using the correct source id.`,
    )
  const preset = await engine.asset.fetchAsset(sourceId, presetId)
  if (!preset)
    throw new Error(
      `The crop preset with id ${presetId} does not exist in the asset source.
        Please make sure the preset is available in the asset source with the id ${sourceId}.`,
    )

  const apply = () => withResizablePage(engine, block, () => engine.asset.applyToBlock(sourceId, preset, block))
  switch (mode) {
    case 'silent':
      return apply()
    case 'ifNeeded':
      // A block that already fits is left alone: it is neither selected nor cropped, and the edit
      // mode stays as it is.
      if (!needsCrop(engine, block, preset.payload?.transformPreset)) return
      break
    case 'always':
      break
    default:
      throw new Error(`"${mode satisfies never}" is not a valid mode. Please use "silent", "always" or "ifNeeded".`)
  }
  engine.block.select(block)
  await apply()
  feature.disable('zv.zelvan.crop.size')
  engine.editor.setEditMode('Crop')
}

const resizablePages = 'page/allowResizeInteraction'

/** A page takes the preset's size only while pages may be resized. */
async function withResizablePage(engine: TrelvoEngine, block: BlockId, apply: () => Promise<unknown>): Promise<void> {
  if (!isPageBlock(engine, block)) return void (await apply())
  const isResizable = engine.editor.getSetting(resizablePages)
  // The setting belongs to the whole editor, so its former value is put back in `finally`, even
  // when applying the preset throws.
  engine.editor.setSetting(resizablePages, true)
  try {
    await apply()
  } finally {
    engine.editor.setSetting(resizablePages, isResizable)
  }
}

const sizeTolerance = 0.01

/**
 * More than a question: for a fixed size that differs, it also switches the scene's design unit.
 */
function needsCrop(engine: TrelvoEngine, block: BlockId, preset: TransformPreset | undefined): boolean {
  const width = engine.block.getFrameWidth(block)
  const height = engine.block.getFrameHeight(block)
  switch (preset?.type) {
    case 'FreeAspectRatio':
      return true
    case 'FixedAspectRatio':
      // Four decimals absorb rounding in the frame. A 1920 by 1080 frame and a 16:9 preset both
      // give 0.5625 and need no crop, while 1000 by 667 gives 0.6670 against 0.6667 for 3:2 and
      // does.
      return (height / width).toFixed(4) !== (preset.height / preset.width).toFixed(4)
    case 'FixedSize': {
      const unit = preset.designUnit as DesignUnit
      const scene = engine.scene.get()
      const dpi = scene === null ? 0 : engine.block.getFloat(scene, 'scene/dpi')
      const pixelScale = scene === null ? 0 : engine.block.getFloat(scene, 'scene/pixelScaleFactor')
      // The frame is converted from the scene's unit to the preset's before comparing. For a
      // wanted 210, a converted 210.004 counts as the same and 210.02 doesn't.
      const isSame = (length: number, wanted: number) =>
        Math.abs(convertDesignUnit(engine.scene.getDesignUnit(), unit, length, dpi, pixelScale) - wanted) <
        sizeTolerance
      if (isSame(width, preset.width) && isSame(height, preset.height)) return false
      engine.scene.setDesignUnit(unit)
      return true
    }
    default:
      // A preset without a payload ends here too, but only under `ifNeeded`, as the other modes
      // don't ask.
      throw new Error('The selected preset does not have a valid transform preset.')
  }
}
