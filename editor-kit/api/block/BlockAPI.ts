/*
 * Adds to the one-step block operations those that take several steps, run asynchronously or
 * report through callbacks: export, saving, placing media, thumbnails and font sizes with units.
 * The usual path is a check of the arguments, then a helper or an engine call whose answer becomes
 * a plain value, a promise or a function that stops the reports. The compose helpers get this
 * object itself and work through its inherited methods. What is placed goes to the current page,
 * which is looked up anew on each call and never stored here.
 */
import type { AudioThumbnail, BlockId, DominantColor, NativeEngine, NativeVideoThumbnail } from 'editor-kit/module'
import { array, boolean, integer, max, min, number, object, optional, string } from 'superstruct'
import { receive, unwrapResult, vectorToArray } from '../frame/answers'
import { adaptPersistenceCallback, guardCallback, type PersistResource } from '../frame/callbacks'
import { checkArgument, checkArguments } from '../frame/checkArgument'
import { findCurrentPage } from '../frame/currentScene'
import { markMethods } from '../frame/methods/Description'
import type { Unsubscribe } from '../frame/methods/EngineAPI'
import { type AbortOptions, runAbortable, runAbortableResult } from '../frame/operations'
import { SceneAPI } from '../scene/SceneAPI'
import { abortOptions, abortSignal, blockId } from '../values/schemas'
import { readArchiveResult } from '../values/stagedResults'
import { Blocks } from './Blocks'
import { type AnimationOptions, applyAnimation } from './compose/animation'
import { addBackgroundTrack, findBackgroundTrack } from './compose/backgroundTrack'
import { applyDropShadow, type DropShadowOptions } from './compose/dropShadow'
import { type FontSizeArguments, fontSizeConverter, readFontSizeArguments } from './compose/fontSize'
import {
  type AddImageOptions,
  type AddVideoOptions,
  addImageOptions,
  addVideoOptions,
  measureImage,
  placeMedia,
} from './compose/placeMedia'
import {
  canEncodePNG,
  readJPEG,
  renderPage,
  startSequence,
  type ThumbnailCallback,
  toImageData,
} from './compose/thumbnails'
import {
  type DominantColorOptions,
  exportAudio,
  exportImage,
  exportWithColorMask,
  findDominantColors,
} from './export/exportBlock'
import {
  type ColorMaskArguments,
  type ExportArguments,
  readColorMaskArguments,
  readExportArguments,
} from './export/imageOptions'
import { type AudioExportOptions, audioExportOptions, type VideoExportArguments } from './export/mediaOptions'

/**
 * The default of saveToString. A list passed by the caller replaces this one instead of adding to
 * it, so any of these that should still be allowed must be named again.
 */
const schemesKeptInBlocks = ['buffer', 'bundle', 'http', 'https']

const dominantColorOptions = object({
  count: optional(integer()),
  ignoreWhite: optional(boolean()),
  abortSignal: optional(abortSignal),
})

/** Everything that can be asked of the blocks of a scene. */
export class BlockAPI extends Blocks {
  /**
   * Serves only the font size methods, which need the unit and the resolution of the scene.
   */
  private readonly scenes: SceneAPI

  constructor(engine: NativeEngine) {
    super(engine)
    this.scenes = new SceneAPI(engine, true)
  }

  readonly onSelectionChanged = (callback: () => void): Unsubscribe =>
    this.unsubscriber(this.engine.subscribeToSelectionChange(callback))

  readonly onClicked = (callback: (id: BlockId) => void): Unsubscribe =>
    this.unsubscriber(this.engine.subscribeToBlockClicked(callback))

  /** No ids: every block. */
  readonly onStateChanged = (ids: readonly BlockId[], callback: (ids: BlockId[]) => void): Unsubscribe => {
    checkArgument('ids', ids, array(blockId))
    const tell = guardCallback(callback)
    // The engine reports a vector of its own; the guarded callback gets an array made from it.
    return this.unsubscriber(this.engine.subscribeToBlockState(ids, (changed) => tell(vectorToArray(changed))))
  }

  /**
   * An argument that fails its check rejects the promise instead of throwing at the call, because
   * the method is async. The same goes for the other async methods here.
   */
  async export(block: BlockId, ...given: ExportArguments): Promise<Blob> {
    checkArgument('handle', block, number())
    return exportImage(this.engine, block, readExportArguments(given))
  }

  async exportWithColorMask(block: BlockId, ...given: ColorMaskArguments): Promise<[image: Blob, mask: Blob]> {
    checkArgument('handle', block, number())
    const { mask, options } = readColorMaskArguments(given)
    return exportWithColorMask(this.engine, block, mask, options)
  }

  async exportAudio(block: BlockId, options: AudioExportOptions = {}): Promise<Blob> {
    checkArgument('handle', block, number())
    checkArgument('options', options, audioExportOptions)
    return exportAudio(this.engine, block, options)
  }

  /** A video needs an engine of its own; the engine object puts its export in this place. */
  exportVideo: (block: BlockId, ...given: VideoExportArguments) => Promise<Blob> = async () => {
    // Reached only while the field still holds this default. It is a property of the instance
    // rather than a prototype method, so it can be replaced on one object without touching the
    // others, and the async arrow turns the error into a rejection.
    throw new Error(
      'Method not implemented. An implementation is available on the BlockAPI at engine.block or trelvo.engine.block',
    )
  }

  async getDominantColors(block: BlockId, options: DominantColorOptions = {}): Promise<readonly DominantColor[]> {
    checkArgument('handle', block, number())
    checkArgument('options', options, dominantColorOptions)
    return findDominantColors(this.engine, block, options)
  }

  /** Resources of other schemes go through the callback. */
  async saveToString(
    blocks: readonly BlockId[],
    allowedResourceSchemes: readonly string[] = schemesKeptInBlocks,
    onDisallowedResourceScheme?: PersistResource,
    options?: AbortOptions,
  ): Promise<string> {
    checkArgument('blocks', blocks, array(blockId))
    checkArgument('options', options, abortOptions)
    // Without a callback there is nothing to adapt: `persist` stays undefined and is passed to the
    // engine as such.
    const persist = onDisallowedResourceScheme && adaptPersistenceCallback(onDisallowedResourceScheme)
    return runAbortableResult<string>(this.engine, options?.abortSignal, (done) =>
      this.engine.saveBlocksToString(blocks, done, allowedResourceSchemes, persist),
    )
  }

  /** A zip file of the blocks with their resources. */
  async saveToArchive(blocks: readonly BlockId[], options?: AbortOptions): Promise<Blob> {
    checkArgument('blocks', blocks, array(blockId))
    checkArgument('options', options, abortOptions)
    // Unlike the string above, the archive arrives in a form that readArchiveResult has to turn
    // into a Blob, so that happens inside the callback, before the promise resolves.
    return runAbortable<Blob>(this.engine, options?.abortSignal, (resolve) =>
      this.engine.saveBlocksToArchive(blocks, (result) => resolve(readArchiveResult(result))),
    )
  }

  /**
   * The arguments are checked in the helper, which then uses the setters of this object.
   */
  applyDropShadow(block: BlockId, options?: DropShadowOptions): void {
    applyDropShadow(this, block, options)
  }

  applyAnimation(block: BlockId, animation?: AnimationOptions): void {
    applyAnimation(this, block, animation)
  }

  /**
   * The size is read in `unit`, or in the scene's own unit where none is named, and converted
   * before the engine gets it. What follows the size is either an options object or a bare range,
   * and -1 stands for a bound that wasn't given. So (id, 12, 0, 5) sets 12 from 0 to 5 without
   * conversion, and (id, 12) passes -1 and -1.
   */
  setTextFontSize(id: BlockId, fontSize: number, ...given: FontSizeArguments): void {
    checkArgument('id', id, blockId)
    checkArgument('fontSize', fontSize, number())
    const [first, second] = given
    // A null in first place counts as not given. Since typeof null is 'object',
    // readFontSizeArguments would otherwise take it for an options object and check it as one.
    const { unit, from, to } = readFontSizeArguments([first ?? undefined, second] as FontSizeArguments)
    const size = fontSizeConverter(this, this.scenes, unit, 'toScene')(fontSize)
    unwrapResult(this.engine.setTextFontSize(id, size, from, to))
  }

  getTextFontSizes(id: BlockId, ...given: FontSizeArguments): number[] {
    checkArgument('id', id, blockId)
    const { unit, from, to } = readFontSizeArguments(given)
    const sizes = receive(this.engine.getTextFontSizes(id, from, to))
    // The converter is made once for the whole list, so the unit and the resolution of the scene
    // are read a single time.
    return sizes.map(fontSizeConverter(this, this.scenes, unit, 'fromScene'))
  }

  /** Places a picture on the current page. */
  async addImage(url: string, options: AddImageOptions = {}): Promise<BlockId> {
    checkArgument('url', url, string())
    checkArgument('options', options, addImageOptions)
    // The default is evaluated only where `size` is undefined, so a caller who gives a size spares
    // the fetch of the picture. `rest` then holds just the options that both kinds of media share.
    const { size = await measureImage(url), ...rest } = options
    // One number makes a square: 100 becomes 100 by 100.
    const sides = typeof size === 'number' ? { width: size, height: size } : size
    // Looked up after the measuring, so the picture lands on the page that is current by then, and
    // a missing page is reported only once the picture has been read.
    return placeMedia(this, this.requirePage('No current page'), 'image', url, sides, rest)
  }

  /** Places a video on the current page. */
  async addVideo(url: string, width: number, height: number, options: AddVideoOptions = {}): Promise<BlockId> {
    checkArgument('url', url, string())
    checkArguments(['width', 'height'], [width, height], number())
    checkArgument('options', options, addVideoOptions)
    return placeMedia(this, this.requirePage('No current page'), 'video', url, { width, height }, options)
  }

  /** The track that sets how long the current page plays. */
  getBackgroundTrack(): BlockId | null {
    // Null has two meanings for the caller: there is no current page, or the page has no such
    // track.
    const page = findCurrentPage(this.engine)
    return page === null ? null : findBackgroundTrack(this, page)
  }

  /** Makes the track where the page has none. */
  moveToBackgroundTrack(block: BlockId): void {
    checkArgument('block', block, blockId)
    // A track that is found is used again. Where null came back, requirePage tells the two cases
    // apart: it throws without a page, and otherwise a new track is added to it.
    const track = this.getBackgroundTrack() ?? addBackgroundTrack(this, this.requirePage('No current page found'))
    this.appendChild(track, block)
  }

  /** Calls back for each frame; answers the function that cancels the rest. */
  generateVideoThumbnailSequence(
    id: BlockId,
    thumbnailHeight: number,
    timeBegin: number,
    timeEnd: number,
    numberOfFrames: number,
    onFrame: ThumbnailCallback<ImageData>,
  ): () => void {
    checkArgument('id', id, blockId)
    checkArgument('thumbnailHeight', thumbnailHeight, integer())
    checkArguments(['timeBegin', 'timeEnd'], [timeBegin, timeEnd], number())
    checkArgument('numberOfFrames', numberOfFrames, integer())
    // startSequence supplies the reporter and keeps the number that the engine call returns,
    // because the cancelling method, given here by name, needs it. Each report is split into an
    // index and its pixels before it reaches `onFrame`.
    return startSequence<NativeVideoThumbnail, ImageData>(
      this.engine,
      (report) =>
        this.engine.generateVideoThumbnailSequence(id, thumbnailHeight, timeBegin, timeEnd, numberOfFrames, report),
      'cancelVideoThumbnailSequenceGeneration',
      (frame) => [frame.frameIndex, toImageData(frame)],
      onFrame,
    )
  }

  /** Calls back for each chunk of peaks; answers the function that cancels the rest. */
  generateAudioThumbnailSequence(
    id: BlockId,
    samplesPerChunk: number,
    timeBegin: number,
    timeEnd: number,
    numberOfSamples: number,
    numberOfChannels: number,
    onChunk: ThumbnailCallback<Float32Array>,
  ): () => void {
    checkArgument('id', id, blockId)
    checkArgument('samplesPerChunk', samplesPerChunk, integer())
    checkArguments(['timeBegin', 'timeEnd'], [timeBegin, timeEnd], number())
    checkArguments(['numberOfSamples', 'numberOfChannels'], [numberOfSamples, numberOfChannels], integer())
    // Takes the same path as the video frames; only the two engine methods and the mapping differ,
    // a chunk giving its index and its samples as floats.
    return startSequence<AudioThumbnail, Float32Array>(
      this.engine,
      (report) =>
        this.engine.generateAudioThumbnailSequence(
          id,
          samplesPerChunk,
          timeBegin,
          timeEnd,
          numberOfSamples,
          numberOfChannels,
          report,
        ),
      'cancelAudioThumbnailSequenceGeneration',
      (chunk) => [chunk.chunkIndex, chunk.sampleData],
      onChunk,
    )
  }

  async getVideoFillThumbnail(id: BlockId, thumbnailHeight: number): Promise<Blob> {
    checkArgument('id', id, blockId)
    checkArgument('thumbnailHeight', thumbnailHeight, integer())
    // readJPEG supplies `done` and turns what the engine reports there into the Blob of the
    // promise.
    return readJPEG((done) => this.engine.getVideoFillThumbnail(id, thumbnailHeight, done))
  }

  async getVideoFillThumbnailAtlas(
    id: BlockId,
    numberOfColumns: number,
    numberOfRows: number,
    thumbnailHeight: number,
  ): Promise<Blob> {
    checkArgument('id', id, blockId)
    const names = ['numberOfColumns', 'numberOfRows', 'thumbnailHeight']
    checkArguments(names, [numberOfColumns, numberOfRows, thumbnailHeight], integer())
    return readJPEG((done) =>
      this.engine.getVideoFillThumbnailAtlas(id, numberOfColumns, numberOfRows, thumbnailHeight, done),
    )
  }

  async getPageThumbnailAtlas(
    id: BlockId,
    numberOfColumns: number,
    numberOfRows: number,
    thumbnailHeight: number,
  ): Promise<Blob> {
    checkArgument('id', id, blockId)
    checkArguments(['numberOfColumns', 'numberOfRows'], [numberOfColumns, numberOfRows], integer())
    return readJPEG((done) =>
      this.engine.getPageThumbnailAtlas(id, numberOfColumns, numberOfRows, thumbnailHeight, done),
    )
  }

  /** The current page at one moment, as a PNG file. */
  async generateThumbnailAtTimeOffset(height: number, time: number): Promise<Blob> {
    // Whole numbers from 1 to 512 pass, both ends included; 0, 513 and 200.5 are turned down.
    checkArgument('height', height, min(max(integer(), 512), 1))
    checkArgument('time', time, number())
    // Asked before the page is looked up or rendered, so that an environment without a canvas is
    // told so at once.
    if (!canEncodePNG()) {
      throw new Error(
        'generateThumbnailAtTimeOffset needs a DOM (`document`) or an `OffscreenCanvas`: it encodes the PNG with a canvas.',
      )
    }
    return renderPage(this.engine, this.requirePage('No page to get thumbnail for'), height, time)
  }

  /**
   * Gives the current page or throws. The message comes from the caller, so that the error fits
   * what was asked for.
   */
  private requirePage(problem: string): BlockId {
    const page = findCurrentPage(this.engine)
    if (page === null) throw new Error(problem)
    return page
  }
}

markMethods(BlockAPI, {
  reads: [
    'getTextFontSizes',
    'getBackgroundTrack',
    'getVideoFillThumbnail',
    'getVideoFillThumbnailAtlas',
    'getPageThumbnailAtlas',
    'generateThumbnailAtTimeOffset',
  ],
  writes: ['applyDropShadow', 'applyAnimation', 'setTextFontSize', 'moveToBackgroundTrack'],
})
