import { need } from 'basics/records'
import type { CanvasKit, Paint } from 'canvaskit-wasm'
import type { Tell, Told } from '../../drawing'

/** A paint as it was when something was drawn with it. */
export interface NotedPaint {
  /** The caller deletes it. */
  readonly paint: Paint
  readonly color: Float32Array
  readonly isStroke: boolean
  /** The library's name for how it mixes with what lies beneath. */
  readonly mode: string
  /** What it fills with, unless that is a colour; nothing where nobody has told. */
  readonly shader?: Told | undefined
  readonly hasShader: boolean
  readonly dashes?: Extract<Told, { readonly type: 'dashes' }>
  /** It does something that nobody has told, such as blurring. */
  readonly isStrange: boolean
}

/** The drawing library can't be asked what a paint was told. The paints of this one's `kit` note it down. */
export class PaintBook {
  readonly kit: CanvasKit
  private readonly told = new WeakMap<object, Told>()
  private readonly settings = new WeakMap<Paint, Map<string, unknown>>()

  private readonly modes: ReadonlyMap<unknown, string>

  constructor(kit: CanvasKit) {
    this.modes = new Map(Object.entries(kit.BlendMode).map(([name, mode]) => [mode, name]))
    const { settings } = this
    const noting = Object.create(kit.Paint.prototype as Paint) as Record<string, unknown>
    // Every setter that there is, so that none can be forgotten.
    for (const name of Object.getOwnPropertyNames(kit.Paint.prototype).filter((name) => name.startsWith('set'))) {
      const set = kit.Paint.prototype[name] as (...values: unknown[]) => void
      noting[name] = function (this: Paint, ...values: unknown[]) {
        need(settings, this).set(name, values[0])
        set.apply(this, values)
      }
    }
    const construct = () => {
      const paint: Paint = Object.setPrototypeOf(new kit.Paint(), noting)
      settings.set(paint, new Map())
      return paint
    }
    this.kit = Object.create(kit, { Paint: { value: new Proxy(kit.Paint, { construct }) } })
  }

  readonly tell: Tell = (thing, told) => void this.told.set(thing, told)

  readonly toldOf = (thing: unknown): Told | undefined =>
    typeof thing === 'object' && thing !== null ? this.told.get(thing) : undefined

  /** Paints go on being changed after something was drawn with them. */
  asItIs(paint: Paint): NotedPaint {
    const { BlendMode, PaintStyle } = this.kit
    const settings = this.settings.get(paint) ?? new Map<string, unknown>()
    const [shaderSet, effectSet] = [settings.get('setShader'), settings.get('setPathEffect')]
    const [shader, dashes] = [this.toldOf(shaderSet), this.toldOf(effectSet)]
    return {
      paint: paint.copy(),
      color: colorOf(paint, settings.get('setColor')),
      isStroke: settings.get('setStyle') === PaintStyle.Stroke,
      mode: settings.get('setBlender') ? 'Own' : need(this.modes, settings.get('setBlendMode') ?? BlendMode.SrcOver),
      shader,
      hasShader: Boolean(shaderSet),
      ...(dashes?.type === 'dashes' && { dashes }),
      isStrange:
        ['setColorFilter', 'setImageFilter', 'setMaskFilter'].some((name) => settings.get(name)) ||
        Boolean(effectSet && !dashes),
    }
  }
}

/** The very colour that was set, which may be known as that of an ink, unless something has thinned it since. */
function colorOf(paint: Paint, set: unknown): Float32Array {
  const now = paint.getColor()
  // biome-ignore lint/style/noNonNullAssertion: both have four parts
  return set instanceof Float32Array && set.every((part, index) => Math.abs(part - now[index]!) < 1e-3) ? set : now
}
