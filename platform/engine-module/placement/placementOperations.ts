import type { BlockId, PlacementOperations, PositionMode, SizeMode, XYWH } from 'editor-kit/module'
import { type Block, parentOf } from '../document'
import type { Engine } from '../Engine'
import { mapPoint, type Size, union } from '../geometry'
import { Failure } from '../native/Failure'
import { accessors, keptValue } from '../properties'
import { align, distribute, isAlignable, isDistributable } from './align'
import { type CropOperations, resetCrop } from './crop'
import { resizeContentAware } from './resizeContentAware'
import { scaleContent } from './scaleLengths'
import { type Restacking, restack } from './stacking'
import { moveTo, resizeTo } from './writePlace'

export function placementOperations(engine: Engine): Omit<PlacementOperations, keyof CropOperations> {
  const { answers, blocks, geometry, properties } = engine
  const all = (ids: readonly BlockId[]): Block[] => ids.map((id) => blocks.need(id))

  const place = (axis: 'x' | 'y') => (id: BlockId) => {
    const block = blocks.need(id)
    // Only pages have places that they don't keep themselves.
    return block.type.name === 'page' ? Math.fround(geometry.frame(block)[axis]) : block.values[axis]
  }
  const setPlace = (axis: 'x' | 'y') => (id: BlockId, value: number) => {
    const block = blocks.need(id)
    properties.write(block, axis, value)
    if (block.values[`${axis}Mode`] === 'Auto') blocks.write(block, `${axis}Mode`, 'Absolute')
  }
  const side = (name: keyof Size) => (id: BlockId) => {
    const block = blocks.need(id)
    const isKept = block.values[`${name}Mode`] !== 'Auto' && block.type.group === 'design' && !spans(block)
    return isKept ? block.values[name] : Math.fround(geometry.size(block)[name])
  }
  const setSide = (name: keyof Size) => (id: BlockId, value: number, maintainCrop: boolean) => {
    const block = blocks.need(id)
    const kept = keptValue(name, value)
    resizeTo(engine, block, { [name]: inUnits(block, name, kept) }, maintainCrop)
  }
  /** A number in the present mode, as a length. */
  const inUnits = (block: Block, name: keyof Size, value: number): number => {
    const parent = block.values[`${name}Mode`] === 'Percent' && parentOf(blocks, block)
    return parent ? value * geometry.size(parent)[name] : value
  }
  const frame = (read: 'x' | 'y' | 'width' | 'height') => (id: BlockId) => geometry.frame(blocks.need(id))[read]
  const box = (read: 'x' | 'y' | 'width' | 'height') => (id: BlockId) => geometry.globalBox(blocks.need(id))[read]
  const stack = (where: Restacking) => (id: BlockId) => restack(blocks, blocks.need(id), where)

  const setPositionMode = (axis: 'x' | 'y') => (id: BlockId, mode: PositionMode) => {
    const block = blocks.need(id)
    const former = geometry.frame(block)[axis]
    blocks.write(block, `${axis}Mode`, keptValue(`${axis}Mode`, mode))
    moveTo(engine, block, { [axis]: former })
  }
  const setSizeMode = (name: keyof Size) => (id: BlockId, mode: SizeMode) => {
    const block = blocks.need(id)
    const former = geometry.size(block)[name]
    blocks.write(block, `${name}Mode`, keptValue(`${name}Mode`, mode))
    // Under `Auto` the content sets the size from now on.
    if (mode !== 'Auto') resizeTo(engine, block, { [name]: former })
  }

  return {
    ...answers.results({
      getPositionX: place('x'),
      getPositionY: place('y'),
      setPositionX: setPlace('x'),
      setPositionY: setPlace('y'),
      getPositionXMode: (id) => blocks.need(id).values.xMode,
      getPositionYMode: (id) => blocks.need(id).values.yMode,
      setPositionXMode: setPositionMode('x'),
      setPositionYMode: setPositionMode('y'),

      getWidth: side('width'),
      getHeight: side('height'),
      setWidth: setSide('width'),
      setHeight: setSide('height'),
      setSize: (id, width, height, sizeMode, maintainCrop) => {
        const block = blocks.need(id)
        const size = { width: keptValue('width', width), height: keptValue('height', height) }
        if (sizeMode) {
          blocks.write(block, 'widthMode', keptValue('widthMode', sizeMode))
          blocks.write(block, 'heightMode', keptValue('heightMode', sizeMode))
          if (sizeMode === 'Auto') return
        }
        const wanted = { width: inUnits(block, 'width', size.width), height: inUnits(block, 'height', size.height) }
        resizeTo(engine, block, wanted, maintainCrop)
      },
      getWidthMode: (id) => blocks.need(id).values.widthMode,
      getHeightMode: (id) => blocks.need(id).values.heightMode,
      setWidthMode: setSizeMode('width'),
      setHeightMode: setSizeMode('height'),

      getRotation: (id) => blocks.need(id).values.rotation,
      setRotation: (id, radians) => properties.write(blocks.need(id), 'rotation', radians),
      getFlip: (id) => {
        const { flipHorizontal, flipVertical } = blocks.need(id).values
        return { horizontal: flipHorizontal, vertical: flipVertical }
      },
      setFlipHorizontal: (id, flip) => properties.write(blocks.need(id), 'flipHorizontal', flip),
      setFlipVertical: (id, flip) => properties.write(blocks.need(id), 'flipVertical', flip),

      getLastFrameX: frame('x'),
      getLastFrameY: frame('y'),
      getLastFrameWidth: frame('width'),
      getLastFrameHeight: frame('height'),
      getGlobalBoundingBoxX: box('x'),
      getGlobalBoundingBoxY: box('y'),
      getGlobalBoundingBoxWidth: box('width'),
      getGlobalBoundingBoxHeight: box('height'),
      getScreenSpaceBoundingBoxXYWH: (ids): XYWH => {
        const around = union(all(ids).map((block) => geometry.globalBox(block)))
        // Callers test for finite numbers.
        if (!around) return [Number.NaN, Number.NaN, Number.NaN, Number.NaN]
        const pixelRatio = engine.camera?.values['camera/pixelRatio'] || 1
        const scale = engine.zoomPerUnit / pixelRatio
        const { x, y } = mapPoint(engine.sceneToCanvas, around)
        return [x / pixelRatio, y / pixelRatio, around.width * scale, around.height * scale]
      },

      isLineOrigin: (id) => blocks.need(id).values.lineOrigin,
      fillParent: (id) => {
        const block = blocks.need(id)
        const parent = parentOf(blocks, block)
        if (!parent) throw new Failure('This block has no parent that it could fill.')
        blocks.write(block, 'rotation', 0)
        moveTo(engine, block, { x: 0, y: 0 })
        resizeTo(engine, block, geometry.size(parent))
        resetCrop(engine, block)
      },
      resizeContentAware: (ids, width, height) => {
        const size = { width: keptValue('width', width), height: keptValue('height', height) }
        for (const block of all(ids)) resizeContentAware(engine, block, size)
      },
      scale: (id, factor, anchorX, anchorY) => {
        const block = blocks.need(id)
        const former = geometry.frame(block)
        scaleContent(blocks, block, keptValue('width', factor))
        const { width, height } = geometry.size(block)
        moveTo(engine, block, {
          x: former.x + anchorX * (former.width - width),
          y: former.y + anchorY * (former.height - height),
        })
      },

      bringToFront: stack('toFront'),
      sendToBack: stack('toBack'),
      bringForward: stack('forward'),
      sendBackward: stack('backward'),
      isAlignable: (ids) => isAlignable(all(ids)),
      alignHorizontally: (ids, alignment) => align(engine, all(ids), 'x', alignment),
      alignVertically: (ids, alignment) => align(engine, all(ids), 'y', alignment),
      isDistributable: (ids) => isDistributable(all(ids)),
      distributeHorizontally: (ids) => distribute(engine, all(ids), 'x'),
      distributeVertically: (ids) => distribute(engine, all(ids), 'y'),
    }),
    ...accessors(
      engine,
      undefined,
      { TransformLocked: 'transformLocked', AlwaysOnTop: 'alwaysOnTop', AlwaysOnBottom: 'alwaysOnBottom' },
      'is',
    ),
  }
}

/** Blocks whose size is that of what they hold. */
const spans = ({ type }: Block) => ['scene', 'stack', 'track', 'captionTrack'].includes(type.name)
