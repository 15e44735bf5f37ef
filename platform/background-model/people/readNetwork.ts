/** What has fewer sides is 1 wide in the first ones. */
export type Shape = readonly [count: number, height: number, width: number, depth: number]

/** Numbers in the order of their shape: the last of its sides changes first. */
export interface Tensor {
  readonly shape: Shape
  readonly values: Float32Array
}

/** Makes a tensor out of earlier ones. */
export interface Step {
  /** Its number in the list of all kinds that the format knows. */
  readonly kind: number
  readonly from: readonly number[]
  readonly to: number
  /** How far it goes on between two pixels of its result. */
  readonly stride: number
}

export interface Network {
  /** What has been learned, by the numbers of the tensors. The places of those that have yet to be made are empty. */
  readonly learned: readonly (Tensor | undefined)[]
  readonly steps: readonly Step[]
  readonly input: number
  readonly output: number
}

/** Reads a trained network out of a `.tflite` file. */
export function readNetwork(bytes: Uint8Array): Network {
  const file = Table.rootOf(bytes)
  const kinds = file.tables(1).map((kind) => kind.number(3) || kind.byte(0))
  const contents = file.tables(4).map((content) => content.bytes(0))
  const graph = file.tables(2)[0]!
  const learned = graph.tables(0).map((tensor) => {
    const content = contents[tensor.number(2)]!
    const isHalf = tensor.byte(1) === 1
    return content.length > 0
      ? {
          shape: shapeOf(tensor.numbers(0)),
          values: isHalf ? widened(content) : new Float32Array(content.slice().buffer),
        }
      : undefined
  })
  const steps = graph.tables(3).map((step) => ({
    kind: kinds[step.number(0)]!,
    from: step.numbers(1),
    to: step.numbers(2)[0]!,
    stride: step.table(4)?.number(1) || 1,
  }))
  return { learned, steps, input: graph.numbers(1)[0]!, output: graph.numbers(2)[0]! }
}

function shapeOf(sides: readonly number[]): Shape {
  const [depth = 1, width = 1, height = 1, count = 1] = sides.toReversed()
  return [count, height, width, depth]
}

/** Numbers of 16 bits in 32. */
function widened(content: Uint8Array): Float32Array {
  const halves = new Uint16Array(content.slice().buffer)
  return Float32Array.from(halves, (half) => {
    const exponent = (half >> 10) & 31
    const fraction = (half & 1023) / 1024
    const size = exponent === 0 ? fraction * 2 ** -14 : (1 + fraction) * 2 ** (exponent - 15)
    return half >> 15 ? -size : size
  })
}

/** A record of the FlatBuffers format. Its fields have numbers, and those with their usual value may be missing. */
class Table {
  private constructor(
    private readonly view: DataView,
    private readonly start: number,
  ) {}

  static rootOf(bytes: Uint8Array): Table {
    const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength)
    return new Table(view, view.getUint32(0, true))
  }

  byte(field: number): number {
    const at = this.placeOf(field)
    return at ? this.view.getUint8(at) : 0
  }

  number(field: number): number {
    const at = this.placeOf(field)
    return at ? this.view.getInt32(at, true) : 0
  }

  table(field: number): Table | undefined {
    const at = this.placeOf(field)
    return at ? new Table(this.view, this.follow(at)) : undefined
  }

  tables(field: number): readonly Table[] {
    return this.list(field, 4, (at) => new Table(this.view, this.follow(at)))
  }

  numbers(field: number): readonly number[] {
    return this.list(field, 4, (at) => this.view.getInt32(at, true))
  }

  bytes(field: number): Uint8Array {
    const at = this.placeOf(field)
    if (!at) return new Uint8Array()
    const list = this.follow(at)
    return new Uint8Array(this.view.buffer, this.view.byteOffset + list + 4, this.view.getUint32(list, true))
  }

  private list<Item>(field: number, size: number, read: (at: number) => Item): readonly Item[] {
    const at = this.placeOf(field)
    if (!at) return []
    const list = this.follow(at)
    return Array.from({ length: this.view.getUint32(list, true) }, (_, index) => read(list + 4 + index * size))
  }

  /** 0 for a field that is missing. */
  private placeOf(field: number): number {
    const fields = this.start - this.view.getInt32(this.start, true)
    const isKnown = 4 + field * 2 < this.view.getUint16(fields, true)
    const offset = isKnown ? this.view.getUint16(fields + 4 + field * 2, true) : 0
    return offset && this.start + offset
  }

  private follow(at: number): number {
    return at + this.view.getUint32(at, true)
  }
}
