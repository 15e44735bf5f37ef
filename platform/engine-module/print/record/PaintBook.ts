import type { BlendMode, CanvasKit, Paint } from 'canvaskit-wasm'
import type { Tell, Told } from '../../drawing'

/** A paint as it was when something was drawn with it. */
export interface NotedPaint {
  /** The caller deletes it. */
  readonly paint: Paint
  readonly color: Float32Array
  readonly isStroke: boolean
  readonly mode: BlendMode
  readonly shader?: Told
  readonly dashes?: Extract<Told, { readonly type: 'dashes' }>
  /** By a program, which mixes as nobody else does. */
  readonly isBlended: boolean
  /** It does something that nobody has told, such as blurring. */
  readonly isStrange: boolean
}

/** The drawing library can't be asked what a paint was told. The paints of this one's `kit` note it down. */
export class PaintBook {
  readonly kit: CanvasKit
  private readonly told = new WeakMap<object, Told>()
  private readonly settings = new WeakMap<Paint, Map<string, unknown>>()

  constructor(kit: CanvasKit) {
    const construct = () => this.noted(new kit.Paint())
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
      mode: (settings.get('setBlendMode') as BlendMode | undefined) ?? BlendMode.SrcOver,
      ...(shader && { shader }),
      ...(dashes?.type === 'dashes' && { dashes }),
      isBlended: Boolean(settings.get('setBlender')),
      isStrange:
        ['setColorFilter', 'setImageFilter', 'setMaskFilter'].some((name) => settings.get(name)) ||
        Boolean((shaderSet && !shader) || (effectSet && !dashes)),
    }
  }

  private noted(paint: Paint): Paint {
    const settings = new Map<string, unknown>()
    this.settings.set(paint, settings)
    // Every one that there is, so that none can be forgotten.
    for (const name of settersOf(paint)) {
      const set = Reflect.get(paint, name) as (...values: unknown[]) => void
      const value = (...values: unknown[]) => {
        settings.set(name, values[0])
        set.apply(paint, values)
      }
      Object.defineProperty(paint, name, { value })
    }
    return paint
  }
}

/** The very colour that was set, which may be known as that of an ink, unless something has thinned it since. */
function colorOf(paint: Paint, set: unknown): Float32Array {
  const now = paint.getColor()
  return set instanceof Float32Array && set.every((part, index) => Math.abs(part - now[index]!) < 1e-3) ? set : now
}

const settersOf = (paint: Paint): string[] =>
  Object.getOwnPropertyNames(Object.getPrototypeOf(paint)).filter((name) => name.startsWith('set'))
