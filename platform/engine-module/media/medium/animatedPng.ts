/*
 * Turns an animated PNG into frames that can be drawn one after the other. The chunks are gathered
 * into frames, and for each drawing one of them is packed as a small PNG, decoded and painted onto
 * a surface that lives as long as the loop. That surface carries the state from frame to frame, so
 * they must be asked for in order, and only the first may be asked for at any time. The caller
 * deletes the images it gets, and `delete` frees the rest.
 */
import { inTurn } from 'basics/lists'
import type { CanvasKit, Image } from 'canvaskit-wasm'
import { chunksOf, numbersIn, type PngChunk, pngFile } from 'editor-kit/pictures'
import { makeSurface } from '../../drawing'
import { Failure } from '../../native/Failure'
import { type LoopFrames, secondsOf } from './PictureLoops'

/** What becomes of a frame's place before the next one is drawn. */
const disposal = { none: 0, clear: 1, restore: 2 }

interface Frame {
  readonly x: number
  readonly y: number
  readonly width: number
  readonly height: number
  readonly seconds: number
  /**
   * One of the values in `disposal`.
   */
  readonly disposal: number
  /** Over what is there, and not in its place. */
  readonly blends: boolean
  /**
   * Compressed pieces in file order, without the numbers that some chunks put before them.
   */
  readonly data: readonly Uint8Array[]
}

/** The drawing library sees the first picture alone, so each of them is handed over as a file of its own. */
export function openAnimatedPng(kit: CanvasKit, bytes: Uint8Array): LoopFrames | undefined {
  const chunks = [...chunksOf(bytes)]
  const header = chunks.find(({ type }) => type === 'IHDR')
  const frames = framesOf(chunks)
  // Decided before the surface is made, so there is nothing to free for a still picture.
  if (!header || frames.length < 2) return undefined
  // Palette, transparency and colour chunks stand once in the file but apply to all frames.
  const shared = chunks.filter(({ type }) => ['PLTE', 'tRNS', 'gAMA', 'sRGB', 'iCCP', 'cHRM'].includes(type))
  const { width, height } = sizeIn(header.data, 0)
  const surface = makeSurface(kit, { width, height })
  if (!surface) throw new Failure(`A picture of ${width} × ${height} pixels is too large.`)
  const canvas = surface.getCanvas()
  const replacing = new kit.Paint()
  // Overwrites what is there, transparency included, where the usual mode would let it show
  // through.
  replacing.setBlendMode(kit.BlendMode.Src)
  // The whole surface as it was before the last frame, kept only if that frame asks to be undone.
  let beneath: Image | undefined

  // Undoes the previous frame as it demands. Clearing is limited to that frame's own rectangle.
  const settle = ({ x, y, width, height, disposal: kind }: Frame) => {
    if (kind === disposal.restore && beneath) canvas.drawImage(beneath, 0, 0, replacing)
    if (kind !== disposal.clear) return
    canvas.save()
    canvas.clipRect(kit.XYWHRect(x, y, width, height), kit.ClipOp.Intersect, false)
    canvas.clear(kit.TRANSPARENT)
    canvas.restore()
  }
  return {
    width,
    height,
    durations: frames.map(({ seconds }) => seconds),
    draw(index) {
      const frame = inTurn(frames, index)
      if (index === 0) canvas.clear(kit.TRANSPARENT)
      else settle(inTurn(frames, index - 1))
      // Not before `settle`, which may still have to draw it.
      beneath?.delete()
      // Taken after the previous frame is settled and before this one is painted.
      beneath = frame.disposal === disposal.restore ? surface.makeImageSnapshot() : undefined
      const image = kit.MakeImageFromEncoded(pngOf(header.data, shared, frame))
      if (!image) throw new Failure('The picture cannot be shown: its file is damaged.')
      canvas.drawImage(image, frame.x, frame.y, frame.blends ? null : replacing)
      image.delete()
      return surface.makeImageSnapshot()
    },
    delete() {
      beneath?.delete()
      replacing.delete()
      surface.delete()
    },
  }
}

function sizeIn(data: Uint8Array, at: number) {
  const numbers = numbersIn(data)
  return { width: numbers.getUint32(at), height: numbers.getUint32(at + 4) }
}

function framesOf(chunks: readonly PngChunk[]): readonly Frame[] {
  const frames: (Frame & { data: Uint8Array[] })[] = []
  for (const { type, data } of chunks) {
    if (type === 'fcTL') frames.push({ ...controlOf(data), data: [] })
    // A picture before the first frame is for viewers that can't play.
    if (type === 'IDAT') frames.at(-1)?.data.push(data)
    // The first four bytes are a sequence number, which plain `IDAT` chunks don't have.
    if (type === 'fdAT') frames.at(-1)?.data.push(data.subarray(4))
  }
  return frames.filter(({ data }) => data.length > 0)
}

function controlOf(data: Uint8Array): Omit<Frame, 'data'> {
  const numbers = numbersIn(data)
  // The format lets 0 stand for hundredths: 20 over 0 is 200 milliseconds.
  const parts = numbers.getUint16(22) || 100
  return {
    ...sizeIn(data, 4),
    x: numbers.getUint32(12),
    y: numbers.getUint32(16),
    seconds: secondsOf((1000 * numbers.getUint16(20)) / parts),
    disposal: numbers.getUint8(24),
    blends: numbers.getUint8(25) === 1,
  }
}

function pngOf(header: Uint8Array, shared: readonly PngChunk[], { width, height, data }: Frame): Uint8Array {
  // A copy, because the header is used again for the other frames and is a part of the file's
  // bytes.
  const sized = new Uint8Array(header)
  numbersIn(sized).setUint32(0, width)
  numbersIn(sized).setUint32(4, height)
  // The shared chunks come before the data, as a palette must.
  return pngFile([
    { type: 'IHDR', data: sized },
    ...shared,
    ...data.map((content) => ({ type: 'IDAT', data: content })),
  ])
}
