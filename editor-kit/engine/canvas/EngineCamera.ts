/*
 * Turns the camera block and the active scene into observable values and writes changes of
 * settings and zoom back to the engine. Block events and scene switches drive the updates, and the
 * block watchers move to the new blocks when the active scene changes. The engine counts in device
 * pixels and design units, while zoomLevel, sceneSize and scroll() use layout pixels, so the pixel
 * ratio enters each conversion between them.
 */
import { dequal } from 'dequal'
import type { BlockAPI, EventAPI, SceneAPI } from 'editor-kit/api'
import type { BlockId, Vec2 } from 'editor-kit/module'
import type { InternalAPI } from '../internal/InternalAPI'
import type { ClampResult } from '../internal/InternalCommands'
import {
  combineObservables,
  combineSubscriptions,
  createDerivedObservable,
  createEmitter,
  createObservable,
  type EventSource,
  type Observable,
  type ReadableValue,
} from '../observables'

/** The view that the canvas gives: device pixels, and how many of them make a layout pixel. */
export interface CameraSettings {
  readonly width: number
  readonly height: number
  readonly pixelRatio: number
}

export interface CameraHost {
  readonly block: Pick<
    BlockAPI,
    | 'findByType'
    | 'isValid'
    | 'getFloat'
    | 'setFloat'
    | 'getPositionX'
    | 'getPositionY'
    | 'setPositionX'
    | 'setPositionY'
  >
  readonly scene: Pick<
    SceneAPI,
    'get' | 'onActiveChanged' | 'onZoomLevelChanged' | 'getZoomLevel' | 'setZoomLevel' | 'isZoomAutoFitEnabled'
  >
  readonly event: Pick<EventAPI, 'subscribe'>
  readonly _legacyApi: Pick<InternalAPI, 'getValue'>
}

export const nothingClamped: ClampResult = { sceneSize: { x: 0, y: 0 }, scrollPercentage: { x: 0, y: 0 } }
const none = () => {}

/** How the scene is looked at, as values that the interface can follow. */
export class EngineCamera {
  /** With this on, every frame keeps the view within the scene and its padding. */
  clampCamera = false
  readonly settings: Observable<CameraSettings>
  /** Layout pixels for a design pixel. */
  readonly zoomLevel: Observable<number>
  readonly autoFit: ReadableValue<boolean>
  /**
   * Compared by content, so a new object with the same numbers does not count as a change.
   */
  readonly clampResult = createObservable(nothingClamped, { equals: dequal })
  /** Pixels around the scene that a clamped view may show. */
  readonly viewportPadding = createObservable<Vec2>({ x: 40, y: 48 })
  readonly scrollPercentage: ReadableValue<Vec2>
  /** The scene's extent in layout pixels at the present zoom. */
  readonly sceneSize: ReadableValue<Vec2>
  private readonly stopWatching: readonly (() => void)[]

  /**
   * The host's block, scene and event APIs must exist already, because the watchers look for their
   * blocks and subscribe right here.
   */
  constructor(private readonly engine: CameraHost) {
    const { scene } = engine
    // Both watchers are created before the observables below, which take their changes as sources.
    const camera = this.watchBlock(() => this.cameraBlock())
    const activeScene = this.watchBlock(() => this.activeScene())
    this.stopWatching = [camera.stop, activeScene.stop]

    this.settings = createDerivedObservable(
      () => this.readSettings(),
      (settings) => this.writeSettings(settings),
      camera.changes,
      { equals: dequal },
    )
    // The scene's zoom counts device pixels. With a pixel ratio of 2, a scene zoom of 3 reads as
    // 1.5 here, and writing 1.5 sets 3 again. A switch of scene is a source too, since the new
    // scene brings its own zoom. Without a scene the value is 1.
    this.zoomLevel = createDerivedObservable(
      () => (this.activeScene() === undefined ? 1 : scene.getZoomLevel() / this.pixelRatio()),
      (zoom) => scene.setZoomLevel(zoom * this.pixelRatio()),
      combineSubscriptions(scene.onZoomLevelChanged, activeScene.changes),
    )
    // Has no setter of its own and is read again whenever the zoom level changes.
    this.autoFit = createDerivedObservable(
      () => {
        const active = this.activeScene()
        return active !== undefined && scene.isZoomAutoFitEnabled(active)
      },
      none,
      scene.onZoomLevelChanged,
    )
    const internalZoom = createDerivedObservable(() => this.internalZoom(), none, camera.changes)
    this.scrollPercentage = combineObservables([this.clampResult], ({ scrollPercentage }) => scrollPercentage, dequal)
    // The clamp result gives the size in design units. 800 units at an internal zoom of 3 device
    // pixels and a ratio of 2 make 800 × 3 / 2 = 1200 layout pixels.
    this.sceneSize = combineObservables(
      [this.clampResult, internalZoom, this.settings],
      ({ sceneSize }, zoom, { pixelRatio }) => ({
        x: (sceneSize.x * zoom) / pixelRatio,
        y: (sceneSize.y * zoom) / pixelRatio,
      }),
      dequal,
    )
  }

  /** Moves the view by layout pixels. */
  scroll(delta: Vec2): void {
    const camera = this.cameraBlock()
    if (camera === undefined) return
    const { block } = this.engine
    // Design units for one layout pixel. With a ratio of 2 and an internal zoom of 4 this is 0.5,
    // so a delta of 10 moves the camera by 5 units whatever the screen's density.
    const distance = this.pixelRatio() / this.internalZoom()
    block.setPositionX(camera, block.getPositionX(camera) + delta.x * distance)
    block.setPositionY(camera, block.getPositionY(camera) + delta.y * distance)
  }

  dispose(): void {
    for (const stop of this.stopWatching) stop()
  }

  private cameraBlock(): BlockId | undefined {
    // Looked up on every call and not kept, because another scene comes with another camera.
    return this.engine.block.findByType('camera')[0]
  }

  private activeScene(): BlockId | undefined {
    const scene = this.engine.scene.get()
    // An id that is no longer valid counts as no scene, so the callers fall back instead of asking
    // about a block that is gone.
    return scene !== null && this.engine.block.isValid(scene) ? scene : undefined
  }

  private pixelRatio(): number {
    // A ratio of 0 counts as 1, which keeps the division in zoomLevel finite.
    return this.settings.value().pixelRatio || 1
  }

  /** Device pixels for a design unit. */
  private internalZoom(): number {
    const camera = this.cameraBlock()
    if (camera === undefined) return 1
    return this.engine._legacyApi.getValue(camera, 'ozm/designblocks/Camera', 'zoomLevel') as number
  }

  private readSettings(): CameraSettings {
    const camera = this.cameraBlock()
    // Stands for a view without extent until there is a camera; the ratio of 1 leaves conversions
    // unchanged.
    if (camera === undefined) return { width: 0, height: 0, pixelRatio: 1 }
    const { block } = this.engine
    return {
      width: block.getFloat(camera, 'camera/resolution/width'),
      height: block.getFloat(camera, 'camera/resolution/height'),
      pixelRatio: block.getFloat(camera, 'camera/pixelRatio'),
    }
  }

  private writeSettings({ width, height, pixelRatio }: CameraSettings): void {
    const camera = this.cameraBlock()
    // Without a camera the written settings are dropped, not kept for a later one.
    if (camera === undefined) return
    const { block } = this.engine
    block.setFloat(camera, 'camera/resolution/width', width)
    block.setFloat(camera, 'camera/resolution/height', height)
    block.setFloat(camera, 'camera/pixelRatio', pixelRatio)
  }

  /** The changes of a block that every scene has another of. */
  private watchBlock(find: () => BlockId | undefined): { readonly changes: EventSource; readonly stop: () => void } {
    const changes = createEmitter()
    let unsubscribe = none
    const watch = () => {
      // The old subscription ends before the new one starts; otherwise events of the previous
      // scene's block would still be passed on.
      unsubscribe()
      const block = find()
      unsubscribe = block === undefined ? none : this.engine.event.subscribe([block], () => changes.emit())
      // The new block may hold other values without sending an event itself, so followers are told
      // at once. When no block is found, nothing is emitted.
      if (block !== undefined) changes.emit()
    }
    // Covers the scene that is active already; later ones arrive through onActiveChanged.
    watch()
    const stopFollowing = this.engine.scene.onActiveChanged(watch)
    return {
      changes,
      stop() {
        // Following ends first, so that no scene change can subscribe again after the last
        // unsubscribe.
        stopFollowing()
        unsubscribe()
      },
    }
  }
}
