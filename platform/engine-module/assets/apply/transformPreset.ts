/*
 * Gives a block the size or ratio that a preset asks for, and can make a new page of such a size.
 * Lengths are converted from the preset's design unit into that of the scene, except when a page
 * is resized: then the scene takes over the preset's unit and the numbers go in as they are. A
 * ratio becomes the largest crop that fits the block's present frame, and is locked afterwards.
 */
import type { DesignUnit, TransformPreset } from 'editor-kit/module'
import { newBlock, select } from '../../blocks'
import { appendChild, type Block, childrenOf } from '../../document'
import type { Engine } from '../../Engine'
import { type Size, unitFactor } from '../../geometry'
import { Failure } from '../../native/Failure'
import { cropTo, pictureSize, resizeContentAware, resizeTo } from '../../placement'
import { keptValue } from '../../properties'
import { setDesignUnit } from '../../scenes'

/** A size or ratio from a list of formats. */
export function applyPreset(engine: Engine, block: Block, preset: TransformPreset): void {
  const { blocks, geometry } = engine
  switch (preset.type) {
    case 'FreeAspectRatio':
      blocks.write(block, 'cropAspectRatioLocked', false)
      return
    case 'FixedSize': {
      if (block.type.name !== 'page') resizeTo(engine, block, inSceneUnit(engine, preset))
      else {
        // First the unit: from then on the numbers of the preset are lengths of the scene.
        if (engine.scene) setDesignUnit(engine, engine.scene, unitOf(preset.designUnit))
        resizeContentAware(engine, block, { width: preset.width, height: preset.height })
      }
      return
    }
    case 'FixedAspectRatio':
    case 'ContentAspectRatio': {
      const ratio = preset.type === 'FixedAspectRatio' ? preset : pictureSize(engine, block)
      if (!ratio) throw new Failure('The size of the picture is not known yet.')
      cropTo(engine, block, largestInside(ratio, geometry.size(block)))
      blocks.write(block, 'cropAspectRatioLocked', true)
      return
    }
    default:
      // Stops compiling as soon as the union gains a type that has no case above.
      preset satisfies never
  }
}

/** A new page behind the others. */
export function makePresetPage(engine: Engine, preset: TransformPreset): Block | undefined {
  const { blocks, scene } = engine
  if (!scene || preset.type !== 'FixedSize') return undefined
  const page = newBlock(engine, 'page')
  // A free layout holds its pages directly; any other puts them into the stack, or into the scene
  // if there is no stack.
  const stack = childrenOf(blocks, scene).find(({ type }) => type.name === 'stack')
  appendChild(blocks, scene.values['scene/layout'] === 'Free' ? scene : (stack ?? scene), page)
  resizeTo(engine, page, inSceneUnit(engine, preset))
  select(blocks, [page])
  return page
}

const unitOf = (unit: string): DesignUnit => keptValue('designUnit', unit)

/**
 * With a factor of 2, 100 by 60 becomes 50 by 30. Without a scene there is no unit to convert to,
 * so the numbers stay.
 */
function inSceneUnit({ scene }: Engine, { width, height, designUnit }: Size & { readonly designUnit: string }): Size {
  const factor = scene ? unitFactor(scene, unitOf(designUnit)) : 1
  return { width: width / factor, height: height / factor }
}

/**
 * The smaller scale wins, so neither side outgrows the frame: 1 to 2 inside 400 by 400 gives the
 * scales 400 and 200, hence 200 by 400.
 */
function largestInside(ratio: Size, { width, height }: Size): Size {
  const scale = Math.min(width / ratio.width, height / ratio.height)
  return { width: ratio.width * scale, height: ratio.height * scale }
}
