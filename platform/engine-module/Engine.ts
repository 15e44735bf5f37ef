import type { CanvasKit } from 'canvaskit-wasm'
import type { Actions } from './actions'
import { AssetSources } from './assets/AssetSources'
import { Viewpoint } from './camera/Viewpoint'
import { Screen } from './canvas/Screen'
import { TitleLines } from './canvas/TitleLines'
import { TitleTyping } from './canvas/TitleTyping'
import { type Block, Blocks, type CameraView, SceneOrder, StandIns } from './document'
import { Mattes } from './drawing/Mattes'
import { Painters } from './drawing/Painters'
import { Shaders } from './drawing/Shaders'
import { EditModes, Histories, Permissions, Settings } from './editor'
import { Commands, Events, Frame } from './frame'
import { Geometry, type Matrix, scaling, unitsPerPixel } from './geometry'
import { Hands } from './input/Hands'
import { Keyframes } from './keyframes'
import { Media, Playback, SoundOutput, Videos } from './media'
import type { Host } from './module/Host'
import { Answers } from './native/Answers'
import type { Failure } from './native/Failure'
import { Tasks } from './native/Tasks'
import { Pictures } from './pictures/Pictures'
import { addComputedProperties, Properties } from './properties'
import { Resources } from './resources'
import { Texts, Typing } from './text'
import { Times } from './time'

/**
 * What the parts of one engine share. Each part is a function that takes this and gives its operations of the native engine
 * (`parts.ts`); nothing is shared between engines.
 */
export class Engine {
  /** The drawing library, with memory of its own. */
  readonly kit: CanvasKit
  /** The module object: exchange memory, textures, the host's entries and its calls back. */
  readonly host: Host
  readonly answers = new Answers()
  readonly tasks = new Tasks(this.answers)
  readonly blocks = new Blocks()
  readonly order = new SceneOrder(this.blocks)
  readonly standIns = new StandIns(this.blocks)
  readonly events = new Events(this.blocks)
  readonly frame: Frame
  readonly commands = new Commands()
  readonly actions: Actions = new Map()
  readonly geometry = new Geometry(this.blocks)
  readonly properties = new Properties(this.blocks)
  readonly painters = new Painters()
  readonly shaders: Shaders
  readonly mattes: Mattes
  readonly settings = new Settings(this.events)
  readonly modes = new EditModes(this.events)
  readonly permissions = new Permissions(this.events)
  readonly assets = new AssetSources(this.events)
  readonly resources: Resources
  readonly histories: Histories
  readonly viewpoint: Viewpoint
  readonly screen: Screen
  readonly hands: Hands
  readonly pictures: Pictures
  readonly times: Times
  readonly keyframes: Keyframes
  readonly media: Media
  readonly videos: Videos
  readonly sound: SoundOutput
  readonly playback: Playback
  readonly texts: Texts
  /** The caret, and whatever a person does with keys and pointer in the text that is edited. */
  readonly typing: Typing
  readonly titleLines: TitleLines
  readonly titleTyping: TitleTyping
  /** Shown alone while single-page mode is on. */
  currentPages: readonly Block[] = []
  /** Ends when everything that a block shows has been loaded or has failed. */
  resourcesReady = async (_block: Block): Promise<void> => {}
  /** For failures after which the engine cannot go on: the editor closes itself on the first one. */
  onFatalError: (failure: Failure) => void = () => {}
  private readonly endings: (() => void)[] = []

  constructor(kit: CanvasKit, host: Host) {
    this.kit = kit
    this.host = host
    this.frame = new Frame(this.events, (failure) => host.report(failure))
    this.shaders = new Shaders(kit)
    this.resources = new Resources(host, this.settings, this.frame)
    addComputedProperties(this.properties, this.blocks, this.geometry)
    const camera = { read: () => viewOf(this.camera), show: (view: CameraView) => this.showView(view) }
    this.histories = new Histories(this.blocks, this.events, this.frame, camera, this.standIns)
    this.viewpoint = new Viewpoint(this)
    this.screen = new Screen(this)
    this.mattes = new Mattes(this)
    this.hands = new Hands(this)
    this.pictures = new Pictures(this)
    this.times = new Times(this)
    this.keyframes = new Keyframes(this)
    this.media = new Media(this)
    this.videos = new Videos(this, this.media)
    this.sound = new SoundOutput(this)
    this.playback = new Playback(this)
    this.texts = new Texts(this)
    this.typing = new Typing(this, this.texts)
    this.titleLines = new TitleLines(this)
    this.titleTyping = new TitleTyping(this)
  }

  get scene(): Block | undefined {
    return this.findFirst('scene')
  }

  get camera(): Block | undefined {
    return this.findFirst('camera')
  }

  /** Device pixels for one design unit. */
  get zoomPerUnit(): number {
    return (this.camera?.values.zoomLevel ?? 1) / unitsPerPixel(this.scene)
  }

  /**
   * From scene coordinates to device pixels of the canvas, whose middle shows the camera's place. A design that moves under the
   * hand looks the same everywhere only when it moves by whole pixels, and what is drawn over it or pointed at goes along.
   */
  get sceneToCanvas(): Matrix {
    const { zoomPerUnit: zoom, camera } = this
    if (!camera) return scaling(zoom)
    const { values } = camera
    return {
      ...scaling(zoom),
      e: Math.round(values['camera/resolution/width'] / 2 - values.x * zoom),
      f: Math.round(values['camera/resolution/height'] / 2 - values.y * zoom),
    }
  }

  showView({ x, y, zoomLevel }: CameraView): void {
    const { camera } = this
    if (!camera) return
    this.blocks.write(camera, 'x', x)
    this.blocks.write(camera, 'y', y)
    this.blocks.write(camera, 'zoomLevel', zoomLevel)
  }

  /** Runs when the engine is deleted, the last one entered first. */
  onEnd(ending: () => void): void {
    this.endings.push(ending)
  }

  end(): void {
    this.tasks.endAll()
    this.histories.dropBurst()
    for (const ending of this.endings.reverse()) ending()
    this.resources.end()
    this.shaders.end()
  }

  private findFirst(type: 'scene' | 'camera'): Block | undefined {
    for (const block of this.blocks.ofType(type)) return block
    return undefined
  }
}

const viewOf = (camera: Block | undefined): CameraView | undefined =>
  camera && { x: camera.values.x, y: camera.values.y, zoomLevel: camera.values.zoomLevel }
