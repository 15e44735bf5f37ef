/*
 * Turns calls by id into reads and writes of where blocks lie, how large they are and how they are
 * stacked. Small factories make the getters and setters of both axes from the same code, while
 * aligning, restacking and resizing are left to neighbouring modules. A stored place or size is
 * counted in the mode of its axis, so sizes are turned into lengths before `resizeTo`, and a
 * change of mode turns a length back into a stored number.
 */
import type { BlockId, PlacementOperations, PositionMode, SizeMode, XYWH } from 'editor-kit/module'
import { type Block, parentOf } from '../document'
import type { Engine } from '../Engine'
import { type Box, mapPoint, type Size, union } from '../geometry'
import { Failure } from '../native/Failure'
import { accessors, keptValue } from '../properties'
import { align, distribute, isAlignable, isDistributable } from './align'
import { type CropOperations, resetCrop } from './crop'
import { resizeContentAware } from './resizeContentAware'
import { type Restacking, restack } from './stacking'
import { moveTo, resizeTo, scaleAbout, writeFrame } from './writePlace'

export function placementOperations(engine: Engine): Omit<PlacementOperations, keyof CropOperations> {
  const { answers, blocks, geometry, properties } = engine
  // Looks up the whole list, in its order, before the first block is changed.
  const all = (ids: readonly BlockId[]): Block[] => ids.map((id) => blocks.need(id))

  const place = (axis: 'x' | 'y') => (id: BlockId) => {
    const block = blocks.need(id)
    // Only pages have places that they don't keep themselves.
    return block.type.name === 'page' ? Math.fround(geometry.frame(block)[axis]) : block.written[axis]
  }
  // The number is taken in the present mode: under `Percent`, 0.1 on a page 1000 wide means 100.
  const setPlace = (axis: 'x' | 'y') => (id: BlockId, value: number) => {
    const block = blocks.need(id)
    properties.write(block, axis, value)
    // A place given by hand ends `Auto`, while `Percent` stays as it is.
    if (block.values[`${axis}Mode`] === 'Auto') blocks.write(block, `${axis}Mode`, 'Absolute')
  }
  const side = (name: keyof Size) => (id: BlockId) => {
    const block = blocks.need(id)
    // The written number answers only where it decides the size. A width of a quarter of 1000
    // reads as 0.25 under `Percent`, but `Auto` blocks, blocks outside the design group and those
    // that span their content answer with the measured length.
    const isKept = block.values[`${name}Mode`] !== 'Auto' && block.type.group === 'design' && !spans(block)
    return isKept ? block.written[name] : Math.fround(geometry.size(block)[name])
  }
  const setSide = (name: keyof Size) => (id: BlockId, value: number, maintainCrop: boolean) => {
    const block = blocks.need(id)
    const kept = keptValue(name, value)
    // `resizeTo` is given lengths, so 0.5 under `Percent` on a ground 1000 wide is handed on as
    // 500. Only the named side is passed.
    resizeTo(engine, block, { [name]: inUnits(block, name, kept) }, maintainCrop)
  }
  /** A number in the present mode, as a length. */
  const inUnits = (block: Block, name: keyof Size, value: number): number =>
    block.values[`${name}Mode`] === 'Percent' ? value * geometry.groundSize(block)[name] : value
  const frame = (read: 'x' | 'y' | 'width' | 'height') => (id: BlockId) => geometry.frame(blocks.need(id))[read]
  const box = (read: 'x' | 'y' | 'width' | 'height') => (id: BlockId) => geometry.globalBox(blocks.need(id))[read]
  // The four stacking calls differ only in the direction bound here.
  const stack = (where: Restacking) => (id: BlockId) => restack(blocks, blocks.need(id), where)

  /** The frame stays as it is: its number is turned into one of the new mode. */
  const changeMode = (block: Block, part: keyof Box, mode: PositionMode | SizeMode) => {
    // Has to be read before the mode is written, as the old number would then count in the new
    // mode: 250 would mean 250 times the ground.
    const former = geometry.frame(block)[part]
    blocks.write(block, `${part}Mode`, keptValue(`${part}Mode`, mode))
    // Stores the same length in the new measure, so 250 on a ground 1000 wide becomes 0.25.
    writeFrame(engine, block, { [part]: former })
  }
  const setMode = (part: keyof Box) => (id: BlockId, mode: PositionMode | SizeMode) =>
    changeMode(blocks.need(id), part, mode)

  return {
    ...answers.results({
      getPositionX: place('x'),
      getPositionY: place('y'),
      setPositionX: setPlace('x'),
      setPositionY: setPlace('y'),
      getPositionXMode: (id) => blocks.need(id).values.xMode,
      getPositionYMode: (id) => blocks.need(id).values.yMode,
      setPositionXMode: setMode('x'),
      setPositionYMode: setMode('y'),

      getWidth: side('width'),
      getHeight: side('height'),
      setWidth: setSide('width'),
      setHeight: setSide('height'),
      setSize: (id, width, height, sizeMode, maintainCrop) => {
        const block = blocks.need(id)
        const size = { width: keptValue('width', width), height: keptValue('height', height) }
        // Without a mode, both sides keep the ones they have, and the numbers are read in those.
        if (sizeMode) {
          // The modes change first because `inUnits` below goes by the mode the block has at that
          // moment.
          changeMode(block, 'width', sizeMode)
          changeMode(block, 'height', sizeMode)
          // Under `Auto` the given width and height are dropped.
          if (sizeMode === 'Auto') return
        }
        const wanted = { width: inUnits(block, 'width', size.width), height: inUnits(block, 'height', size.height) }
        resizeTo(engine, block, wanted, maintainCrop)
      },
      getWidthMode: (id) => blocks.need(id).values.widthMode,
      getHeightMode: (id) => blocks.need(id).values.heightMode,
      setWidthMode: setMode('width'),
      setHeightMode: setMode('height'),

      getRotation: (id) => blocks.need(id).written.rotation,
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
        // Falls back to 1 without a camera, and also for a ratio of 0, which would divide by zero
        // below.
        const pixelRatio = engine.camera?.values['camera/pixelRatio'] || 1
        // Takes a length of the scene to pixels that don't depend on the density of the screen:
        // with 4 per unit and a pixel ratio of 2, a width of 100 becomes 200.
        const scale = engine.zoomPerUnit / pixelRatio
        // `around` serves as a point here, its upper left corner. The sides need no mapping of
        // their own, only the scale.
        const { x, y } = mapPoint(engine.sceneToCanvas, around)
        return [x / pixelRatio, y / pixelRatio, around.width * scale, around.height * scale]
      },

      isLineOrigin: (id) => blocks.need(id).values.lineOrigin,
      fillParent: (id) => {
        const block = blocks.need(id)
        const parent = parentOf(blocks, block)
        // Thrown before anything is written, so a block without a parent stays as it was.
        if (!parent) throw new Failure('This block has no parent that it could fill.')
        // A block that stayed turned would not lie along the sides of its parent, whatever its
        // size.
        blocks.write(block, 'rotation', 0)
        moveTo(engine, block, { x: 0, y: 0 })
        resizeTo(engine, block, geometry.size(parent))
        // Comes after the resize, so that the crop is reset for the final frame and not for the
        // former one.
        resetCrop(engine, block)
      },
      resizeContentAware: (ids, width, height) => {
        const size = { width: keptValue('width', width), height: keptValue('height', height) }
        // Every block gets the same size, and its own content is laid out by its own growth.
        for (const block of all(ids)) resizeContentAware(engine, block, size)
      },
      scale: (id, factor, anchorX, anchorY) => {
        // Written as a negation so that NaN is refused as well, which `factor <= 0` would let
        // through.
        if (!(factor > 0)) throw new Failure('A block can only be scaled by a number above 0.')
        const anchor = { x: keptValue('x', anchorX), y: keptValue('y', anchorY) }
        // The factor is kept by the rule for widths. The anchor belongs to the unturned block: 0,
        // 0 is its own upper left corner, wherever a rotation shows it.
        scaleAbout(engine, blocks.need(id), keptValue('width', factor), anchor)
      },

      bringToFront: stack('toFront'),
      sendToBack: stack('toBack'),
      bringForward: stack('forward'),
      sendBackward: stack('backward'),
      isAlignable: (ids) => isAlignable(all(ids)),
      // One `align` serves both directions, with the axis telling it which one to change.
      alignHorizontally: (ids, alignment) => align(engine, all(ids), 'x', alignment),
      alignVertically: (ids, alignment) => align(engine, all(ids), 'y', alignment),
      isDistributable: (ids) => isDistributable(all(ids)),
      // With blocks 100 wide at 0, 450 and 500, the middle one goes to 250 and the outer two stay.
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
