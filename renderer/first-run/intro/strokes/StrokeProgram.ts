import fragmentShader from './strokes.frag.glsl?raw'
import vertexShader from './strokes.vert.glsl?raw'

type UniformValue = number | boolean | readonly number[]

/** Texels in a row of the texture: every card takes as many, and a million segments need fewer rows than that. */
const rowLength = 2048
const floatsPerRow = 4 * rowLength

/**
 * The card's side of the strokes. The segments lie in a texture from which the vertices fetch them: as instances of a quad they
 * would be far too many and too small for a card to draw them quickly.
 */
export class StrokeProgram {
  private readonly program: WebGLProgram
  private readonly locations = new Map<string, WebGLUniformLocation | null>()
  private quads = 0
  private indexedQuads = 0

  constructor(private readonly gl: WebGL2RenderingContext) {
    this.program = linkProgram(gl)
    // biome-ignore lint/correctness/useHookAtTopLevel: a method of the graphics context
    gl.useProgram(this.program)
    gl.enable(gl.BLEND)
    gl.blendFunc(gl.SRC_ALPHA, gl.ONE_MINUS_SRC_ALPHA)
    gl.bindTexture(gl.TEXTURE_2D, gl.createTexture())
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, gl.NEAREST)
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MAG_FILTER, gl.NEAREST)
    gl.bindBuffer(gl.ELEMENT_ARRAY_BUFFER, gl.createBuffer())
  }

  /** Takes the place of the segments that were there before. */
  load(segments: Float32Array, count: number): void {
    const { gl } = this
    const rows = Math.floor(segments.length / floatsPerRow)
    const rest = segments.subarray(rows * floatsPerRow)
    gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA32F, rowLength, rows + 1, 0, gl.RGBA, gl.FLOAT, null)
    if (rows > 0) gl.texSubImage2D(gl.TEXTURE_2D, 0, 0, 0, rowLength, rows, gl.RGBA, gl.FLOAT, segments)
    if (rest.length > 0) gl.texSubImage2D(gl.TEXTURE_2D, 0, 0, rows, rest.length / 4, 1, gl.RGBA, gl.FLOAT, rest)
    if (count > this.indexedQuads) {
      gl.bufferData(gl.ELEMENT_ARRAY_BUFFER, quadIndices(count), gl.STATIC_DRAW)
      this.indexedQuads = count
    }
    this.quads = count
  }

  set(uniforms: Readonly<Record<string, UniformValue>>): void {
    const { gl } = this
    for (const [name, value] of Object.entries(uniforms)) {
      const location = this.locate(name)
      if (typeof value === 'boolean') gl.uniform1i(location, Number(value))
      else if (typeof value === 'number') gl.uniform1f(location, value)
      else if (value.length === 2) gl.uniform2fv(location, value)
      else gl.uniform3fv(location, value)
    }
  }

  draw(): void {
    this.gl.drawElements(this.gl.TRIANGLES, 6 * this.quads, this.gl.UNSIGNED_INT, 0)
  }

  private locate(name: string): WebGLUniformLocation | null {
    let location = this.locations.get(name)
    if (location === undefined) {
      location = this.gl.getUniformLocation(this.program, name)
      this.locations.set(name, location)
    }
    return location
  }
}

/** Two triangles for every four vertices. */
function quadIndices(count: number): Uint32Array {
  const indices = new Uint32Array(6 * count)
  for (let first = 0, at = 0; at < indices.length; first += 4) {
    indices[at++] = first
    indices[at++] = first + 1
    indices[at++] = first + 2
    indices[at++] = first + 2
    indices[at++] = first + 1
    indices[at++] = first + 3
  }
  return indices
}

function linkProgram(gl: WebGL2RenderingContext): WebGLProgram {
  const program = gl.createProgram()
  for (const [kind, source] of [
    [gl.VERTEX_SHADER, vertexShader],
    [gl.FRAGMENT_SHADER, fragmentShader],
  ] as const) {
    const shader = gl.createShader(kind)
    if (!shader) throw new Error('The graphics context was lost.')
    gl.shaderSource(shader, source)
    gl.compileShader(shader)
    if (!gl.getShaderParameter(shader, gl.COMPILE_STATUS)) throw new Error(gl.getShaderInfoLog(shader) ?? '')
    gl.attachShader(program, shader)
  }
  gl.linkProgram(program)
  if (!gl.getProgramParameter(program, gl.LINK_STATUS)) throw new Error(gl.getProgramInfoLog(program) ?? '')
  return program
}
