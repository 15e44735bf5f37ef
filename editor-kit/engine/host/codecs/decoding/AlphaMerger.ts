/*
 * Draws two video frames into one canvas through WebGL, taking the colours from the first and the
 * opacity from the red channel of the second. The constructor sets up all that stays the same,
 * namely program, corners and two textures, so that a merge only fills the textures and draws. The
 * size is fixed: for another one, AlphaState disposes of the merger and makes a new one.
 */
import { createCanvas } from '../createCanvas'

const vertexShader = `
attribute vec2 aPos;
attribute vec2 aTexCoord;
varying vec2 vTexCoord;
void main() {
  vTexCoord = aTexCoord;
  gl_Position = vec4(aPos, 0.0, 1.0);
}`

/**
 * Colours leave multiplied by alpha, as a canvas expects by default: full red at half opacity
 * becomes 0.5, 0, 0, 0.5.
 */
const fragmentShader = `
precision mediump float;
varying vec2 vTexCoord;
uniform sampler2D uMain;
uniform sampler2D uAlpha;
void main() {
  float alpha = texture2D(uAlpha, vTexCoord).r;
  gl_FragColor = vec4(texture2D(uMain, vTexCoord).rgb * alpha, alpha);
}`

/** x, y, u, v of a strip over the whole canvas. The first row of a frame lies at the top. */
const corners = new Float32Array([-1, 1, 0, 0, 1, 1, 1, 0, -1, -1, 0, 1, 1, -1, 1, 1])

type GL = WebGLRenderingContext | WebGL2RenderingContext

/** Puts a colour frame and the frame that holds its transparency together into one picture. */
export class AlphaMerger {
  private readonly canvas: HTMLCanvasElement | OffscreenCanvas
  private readonly gl: GL

  constructor(
    readonly width: number,
    readonly height: number,
  ) {
    this.canvas = createCanvas(width, height, 'Canvas API not available for alpha compositing')
    // The shaders name no version and so are in the older language, which both kinds of context
    // compile.
    const gl = (this.canvas.getContext('webgl2') ?? this.canvas.getContext('webgl')) as GL | null
    if (!gl) throw new Error('Failed to get WebGL context for alpha compositing')
    this.gl = gl
    const program = createProgram(gl)
    gl.viewport(0, 0, width, height)
    // biome-ignore lint/correctness/useHookAtTopLevel: this one belongs to the graphics context.
    gl.useProgram(program)
    gl.bindBuffer(gl.ARRAY_BUFFER, gl.createBuffer())
    gl.bufferData(gl.ARRAY_BUFFER, corners, gl.STATIC_DRAW)
    // A corner is four floats, 16 bytes: the position first, the texture coordinates 8 bytes in.
    for (const [name, offset] of [
      ['aPos', 0],
      ['aTexCoord', 8],
    ] as const) {
      const location = gl.getAttribLocation(program, name)
      gl.enableVertexAttribArray(location)
      gl.vertexAttribPointer(location, 2, gl.FLOAT, false, 16, offset)
    }
    // Each texture stays bound to its unit, 0 for colours and 1 for alpha. merge relies on this
    // order.
    for (const [unit, name] of ['uMain', 'uAlpha'].entries()) {
      gl.uniform1i(gl.getUniformLocation(program, name), unit)
      gl.activeTexture(gl.TEXTURE0 + unit)
      gl.bindTexture(gl.TEXTURE_2D, gl.createTexture())
      gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_S, gl.CLAMP_TO_EDGE)
      gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_T, gl.CLAMP_TO_EDGE)
      // The default filter for shrinking needs mipmaps; without them the texture would count as
      // incomplete and read as black.
      gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, gl.LINEAR)
      gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MAG_FILTER, gl.LINEAR)
    }
  }

  /**
   * Answers the same canvas each time, so a picture has to be used before the next merge paints
   * over it. Closing the frames is left to the caller.
   */
  merge(main: VideoFrame, alpha: VideoFrame): HTMLCanvasElement | OffscreenCanvas {
    const { gl } = this
    for (const [unit, frame] of [main, alpha].entries()) {
      gl.activeTexture(gl.TEXTURE0 + unit)
      gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, gl.RGBA, gl.UNSIGNED_BYTE, frame)
    }
    // The strip covers each pixel and blending is off, so nothing of the last picture has to be
    // cleared.
    gl.drawArrays(gl.TRIANGLE_STRIP, 0, 4)
    gl.flush()
    return this.canvas
  }

  /** Contexts are few; a lost one gives everything on it back at once. */
  dispose(): void {
    this.gl.getExtension('WEBGL_lose_context')?.loseContext()
  }
}

function createProgram(gl: GL): WebGLProgram {
  const program = gl.createProgram()
  gl.attachShader(program, compile(gl, gl.VERTEX_SHADER, vertexShader))
  gl.attachShader(program, compile(gl, gl.FRAGMENT_SHADER, fragmentShader))
  gl.linkProgram(program)
  if (gl.getProgramParameter(program, gl.LINK_STATUS)) return program
  throw new Error(`WebGL program link error: ${gl.getProgramInfoLog(program)}`)
}

function compile(gl: GL, type: number, source: string): WebGLShader {
  const shader = gl.createShader(type)
  if (!shader) throw new Error(`WebGL shader compile error: ${gl.getError()}`)
  gl.shaderSource(shader, source)
  gl.compileShader(shader)
  if (gl.getShaderParameter(shader, gl.COMPILE_STATUS)) return shader
  // The log has to be read before the shader is deleted.
  const log = gl.getShaderInfoLog(shader)
  gl.deleteShader(shader)
  throw new Error(`WebGL shader compile error: ${log}`)
}
