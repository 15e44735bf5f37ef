import type { CanvasKit, GrDirectContext, ImageInfo, Surface } from 'canvaskit-wasm'
import type { RenderTarget } from 'editor-kit/module'
import { surfaceLike } from '../drawing'
import type { Size } from '../geometry'
import type { Host } from '../module/Host'
import { Failure } from '../native/Failure'

/** What one frame is drawn into. */
export interface Surfaces {
  /** The canvas on the page. */
  readonly front: Surface
  /** The design without anything over it: kept from frame to frame, so that only what has changed is drawn anew. */
  readonly design: Surface
}

interface Context {
  readonly handle: number
  readonly direct: GrDirectContext
}

/** The canvas on the page, while the engine has it. Its surfaces are made anew for another size and for another context. */
export class Graphics {
  /** Told when there is a new graphics context: textures of the former one are gone. */
  readonly onNewContext = new Set<() => void>()
  private readonly kit: CanvasKit
  private readonly host: Host
  private isAttached = true
  private context: Context | undefined
  private surfaces: Surfaces | undefined

  constructor(kit: CanvasKit, host: Host) {
    this.kit = kit
    this.host = host
  }

  get canvas(): RenderTarget | undefined {
    return this.isAttached ? this.host.renderTargets.get('!canvas') : undefined
  }

  /** Nothing without a canvas. The same surfaces as before, unless their content is gone. */
  open(): Surfaces | undefined {
    const { canvas, kit } = this
    if (!canvas || canvas.width === 0 || canvas.height === 0) return undefined
    const { width, height } = canvas
    if (this.surfaces?.front.width() === width && this.surfaces.front.height() === height) return this.surfaces
    this.closeSurfaces()
    const { direct } = this.openContext(canvas)
    const info: ImageInfo = {
      width,
      height,
      colorType: kit.ColorType.RGBA_8888,
      alphaType: kit.AlphaType.Premul,
      colorSpace: kit.ColorSpace.SRGB,
    }
    const front = kit.MakeOnScreenGLSurface(direct, width, height, info.colorSpace)
    // One that the library makes for a context alone costs several times as much to draw into.
    const design = front?.makeSurface(info)
    if (!front || !design) throw new Failure(`A canvas of ${width} × ${height} pixels is too large.`)
    this.surfaces = { front, design }
    return this.surfaces
  }

  /** Clear pixels that can be drawn onto the canvas; nothing when there are too many. */
  makeSurface({ width, height }: Size): Surface | null {
    const design = this.surfaces?.design
    return design ? surfaceLike(design, { ...design.imageInfo(), width, height }) : null
  }

  /** Lets go of the canvas. What was drawn and all textures are lost. */
  detach(): void {
    this.isAttached = false
    this.close()
  }

  attach(): void {
    this.isAttached = true
  }

  close(): void {
    this.closeSurfaces()
    if (!this.context) return
    const { direct, handle } = this.context
    direct.releaseResourcesAndAbandonContext()
    direct.delete()
    this.kit.deleteContext(handle)
    this.context = undefined
    this.host.graphics = undefined
  }

  private closeSurfaces(): void {
    this.surfaces?.design.delete()
    this.surfaces?.front.delete()
    this.surfaces = undefined
  }

  private openContext(canvas: RenderTarget): Context {
    if (this.context) return this.context
    // The design's own surface has what its paths need. Here it would only take as much memory as the picture.
    const attributes = { majorVersion: 2, antialias: 0, depth: 0, stencil: 0 }
    const handle = this.kit.GetWebGLContext(canvas, attributes)
    const direct = handle ? this.kit.MakeWebGLContext(handle) : null
    if (!direct) throw new Failure('The engine needs WebGL 2 to draw.')
    this.context = { handle, direct }
    this.host.graphics = canvas.getContext('webgl2') as WebGL2RenderingContext
    for (const listener of this.onNewContext) listener()
    return this.context
  }
}
