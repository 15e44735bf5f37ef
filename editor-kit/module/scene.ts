/*
 * Declares the calls that create a scene, change its settings, find its pages, steer the camera
 * and manage the CMYK profile. Creating a scene yields its `BlockId`, and many later calls take
 * that id, though `getPages` and the colour settings do without. Where a call returns a
 * `NativeResult`, the outcome is in the return value; where it returns an `OperationHandle`, the
 * outcome comes through `done`. The animated zoom does both: its result tells whether it was
 * accepted, its callback that it ended.
 */
import type { Completion, NativeResult, NativeVector, OperationHandle } from './answers'
import type {
  AngleUnit,
  AnimationEasing,
  DesignUnit,
  FontSizeUnit,
  SceneLayout,
  SceneMode,
  ZoomAutoFitAxis,
} from './names'
import type { BlockId } from './values'

/** The scene as a whole, its pages and the camera that looks at them. Paddings and insets are CSS pixels. */
export interface SceneOperations {
  createScene(layout: SceneLayout): NativeResult<BlockId>
  /**
   * `fontSizeUnit` may be undefined but can't be left out, since `layout` comes after it.
   */
  createSceneWithUnits(
    designUnit: DesignUnit,
    fontSizeUnit: FontSizeUnit | undefined,
    layout: SceneLayout,
  ): NativeResult<BlockId>
  /**
   * The new scene's id arrives through `done`, not in the return value as with `createScene`.
   */
  createSceneFromImage(
    url: string,
    dpi: number,
    pixelScaleFactor: number,
    layout: SceneLayout,
    spacing: number,
    spacingInScreenSpace: boolean,
    done: Completion<BlockId>,
  ): OperationHandle
  createSceneFromVideo(url: string, done: Completion<BlockId>): OperationHandle

  getSceneMode(scene: BlockId): NativeResult<SceneMode>
  setSceneMode(scene: BlockId, mode: SceneMode): NativeResult
  getSceneLayout(scene: BlockId): NativeResult<SceneLayout>
  setSceneLayout(scene: BlockId, layout: SceneLayout): NativeResult
  getDesignUnit(scene: BlockId): NativeResult<DesignUnit>
  setDesignUnit(scene: BlockId, designUnit: DesignUnit): NativeResult
  getFontSizeUnit(scene: BlockId): NativeResult<FontSizeUnit>
  setFontSizeUnit(scene: BlockId, fontSizeUnit: FontSizeUnit): NativeResult
  getAngleUnit(scene: BlockId): NativeResult<AngleUnit>
  setAngleUnit(scene: BlockId, angleUnit: AngleUnit): NativeResult

  getPages(): NativeResult<NativeVector<BlockId>>
  /** Fails when there is no page. */
  getCurrentPage(scene: BlockId): NativeResult<BlockId>
  getCurrentPages(): NativeResult<NativeVector<BlockId>>
  setCurrentPages(pages: readonly BlockId[]): NativeResult

  addSceneMarker(scene: BlockId, name: string, time: number, duration: number): NativeResult
  getSceneMarkers(scene: BlockId): NativeResult<NativeVector<SceneMarker>>
  /**
   * `SceneMarker` has no field for its index, so the caller has to keep track of it; a name won't
   * do, as nothing here demands that names differ.
   */
  removeSceneMarker(scene: BlockId, index: number): NativeResult

  /** Device pixels for one design pixel. */
  getZoomLevel(scene: BlockId): NativeResult<number>
  /**
   * Returns nothing, so a refusal can't be seen in the return value; `getZoomLevel` tells what is
   * in force.
   */
  setZoomLevel(scene: BlockId, zoomLevel: number): void
  /**
   * Paddings run left, top, right, bottom, not in the order of the CSS shorthand, which starts at
   * the top. They are plain numbers, so a swap compiles unnoticed.
   */
  zoomToBlock(id: BlockId, left: number, top: number, right: number, bottom: number, done: Completion): OperationHandle
  /** `done` comes also when the movement is interrupted, but not when the call is refused. */
  zoomToBlockWithAnimation(
    id: BlockId,
    left: number,
    top: number,
    right: number,
    bottom: number,
    duration: number,
    easing: AnimationEasing,
    interruptible: boolean,
    done: () => void,
  ): NativeResult
  enableZoomAutoFit(
    id: BlockId,
    axis: ZoomAutoFitAxis,
    left: number,
    top: number,
    right: number,
    bottom: number,
  ): NativeResult
  disableZoomAutoFit(blockOrScene: BlockId): NativeResult
  isZoomAutoFitEnabled(blockOrScene: BlockId): NativeResult<boolean>
  /** Nearest first. */
  findNearestToViewPortCenterByType(scene: BlockId, type: string): NativeResult<NativeVector<BlockId>>
  findNearestToViewPortCenterByKind(scene: BlockId, kind: string): NativeResult<NativeVector<BlockId>>
  /**
   * Eight numbers in a row: the four plain paddings first, then the four scaled ones in the same
   * order. Enabling takes a list of blocks, while disabling and asking take the scene.
   */
  unstable_enableCameraPositionClamping(
    ids: readonly BlockId[],
    paddingLeft: number,
    paddingTop: number,
    paddingRight: number,
    paddingBottom: number,
    scaledPaddingLeft: number,
    scaledPaddingTop: number,
    scaledPaddingRight: number,
    scaledPaddingBottom: number,
  ): NativeResult
  unstable_disableCameraPositionClamping(scene: BlockId): NativeResult
  unstable_isCameraPositionClampingEnabled(scene: BlockId): NativeResult<boolean>
  /** A limit of −1 is none. */
  unstable_enableCameraZoomClamping(
    ids: readonly BlockId[],
    minZoomLimit: number,
    maxZoomLimit: number,
    paddingLeft: number,
    paddingTop: number,
    paddingRight: number,
    paddingBottom: number,
  ): NativeResult
  unstable_disableCameraZoomClamping(scene: BlockId): NativeResult
  unstable_isCameraZoomClampingEnabled(scene: BlockId): NativeResult<boolean>
  setSafeAreaInsets(left: number, top: number, right: number, bottom: number): NativeResult
  /**
   * The same order as the parameters of `setSafeAreaInsets`, so a successful answer can be spread
   * straight back into it.
   */
  getSafeAreaInsets(): NativeResult<readonly [left: number, top: number, right: number, bottom: number]>

  setCMYKProfile(uri: string, done: Completion): OperationHandle
  loadCMYKProfile(done: Completion): OperationHandle
  /**
   * Takes the profile's bytes themselves and so has no `done`; success or failure is in the
   * result.
   */
  setCMYKProfileFromData(data: Uint8Array): NativeResult
  getCMYKProfileInfo(): NativeResult<CMYKProfileInfo>
  removeCMYKProfile(): void
  /** 0 perceptual, 1 relative colorimetric, 2 saturation, 3 absolute colorimetric. */
  getColorRenderingIntent(): number
  /**
   * Typed as `number`, so the compiler also lets through values outside 0 to 3; check the result.
   */
  setColorRenderingIntent(intent: number): NativeResult
  isBlackPointCompensationEnabled(): boolean
  setBlackPointCompensationEnabled(enabled: boolean): void
}

interface SceneMarker {
  readonly name: string
  readonly time: number
  readonly duration: number
}

interface CMYKProfileInfo {
  readonly name: string
  readonly size: number
}
