import type { CanvasKit, RuntimeEffect } from 'canvaskit-wasm'

/** Programs in the drawing library's shading language, each compiled once and kept as long as the engine. */
export class Shaders {
  private readonly compiled = new Map<string, RuntimeEffect>()

  constructor(private readonly kit: CanvasKit) {}

  /** Makes shaders: colours by their place. */
  shader(code: string): RuntimeEffect {
    return this.get(code, this.kit.RuntimeEffect.Make)
  }

  /** Makes blenders: what becomes of a colour over another one. */
  blender(code: string): RuntimeEffect {
    return this.get(code, this.kit.RuntimeEffect.MakeForBlender)
  }

  end(): void {
    for (const effect of this.compiled.values()) effect.delete()
    this.compiled.clear()
  }

  private get(code: string, compile: CanvasKit['RuntimeEffect']['Make']): RuntimeEffect {
    const known = this.compiled.get(code)
    if (known) return known
    let problem = ''
    const made = compile(code, (message) => {
      problem = message
    })
    if (!made) throw new Error(`A shader does not compile: ${problem}`)
    this.compiled.set(code, made)
    return made
  }
}
