/*
 * Computes a network's output for one picture by going through its steps in their given order.
 * Tensors are kept in one list by number: it starts with the learned ones and the picture, and
 * each step reads its sources there and puts its result back, so a step must come after those that
 * make its sources. The kind of a step picks a function from `layers`; both convolutions leave
 * strides and borders to `eachPlace`. Values lie row by row with the channels of a pixel side by
 * side, for a single picture at a time.
 */
import type { Network, Shape, Tensor } from './readNetwork'

/** Feeds a picture through the network: height × width × channels. */
export function runNetwork({ learned, steps, input, output }: Network, picture: Tensor): Tensor {
  // A copy, because the results are written into this list while the network is used again for
  // other pictures.
  const tensors = [...learned]
  tensors[input] = picture
  for (const { kind, from, to, stride } of steps) {
    const layer = layers[kind]
    if (!layer) throw new Error(`The network has a layer of the unknown kind ${kind}.`)
    // A step may have fewer than three sources. The cast hides that, so a layer must not touch a
    // source that its kind lacks.
    tensors[to] = layer(from.map((index) => tensors[index]) as unknown as Sources, stride)
  }
  return tensors[output]!
}

/** Each kind of layer has its number of them, and reads no more. */
type Sources = readonly [Tensor, Tensor, Tensor]

/**
 * One form for every kind, so that the loop can call them alike; layers without a use for the
 * stride leave it out.
 */
type Layer = (from: Sources, stride: number) => Tensor

/**
 * Makes a layer from a plain function of one number; the result goes into a new array, as the
 * source may be read by later steps.
 */
const eachNumber =
  (change: (value: number) => number): Layer =>
  ([{ shape, values }]) => ({ shape, values: values.map(change) })

/** The second tensor may hold one number for each channel of the first. */
const eachPair =
  (join: (one: number, other: number) => number): Layer =>
  ([{ shape, values }, { values: others }]) => ({
    shape,
    values: values.map((value, index) => join(value, others[index % others.length]!)),
  })

/** By the numbers that the file format gives them: what networks for small machines are mostly made of. */
const layers: Readonly<Record<number, Layer>> = {
  0: eachPair((one, other) => one + other),
  1: ([tensor]) => meanOf(tensor),
  3: convolve,
  4: convolveChannels,
  // Would widen what has been widened on reading.
  6: ([tensor]) => tensor,
  14: eachNumber((value) => 1 / (1 + Math.exp(-value))),
  18: eachPair((one, other) => one * other),
  19: eachNumber((value) => Math.max(0, value)),
  // The size of the result follows from the first source alone.
  23: ([tensor]) => doubled(tensor),
  32: unfold,
  117: eachNumber((value) => (value * Math.min(6, Math.max(0, value + 3))) / 6),
}

/** Over the whole picture. */
function meanOf({ shape: [, height, width, depth], values }: Tensor): Tensor {
  // With the channels side by side, the remainder by the depth names the channel: at depth 3,
  // index 4 adds to channel 1.
  const means = new Float32Array(depth)
  for (let index = 0; index < values.length; index++) means[index % depth]! += values[index]!
  return { shape: [1, 1, 1, depth], values: means.map((sum) => sum / (height * width)) }
}

/** Calls back for each pixel of the result with the part of the kernel that lies within the picture. */
function eachPlace(
  [, height, width]: Shape,
  [, rows, columns]: Shape,
  stride: number,
  visit: (
    place: number,
    top: number,
    left: number,
    firstRow: number,
    lastRow: number,
    first: number,
    last: number,
  ) => void,
): readonly [height: number, width: number] {
  // Rounded up, so a remainder at the border still gets a pixel: 5 pixels at stride 2 give 3.
  const [newHeight, newWidth] = [Math.ceil(height / stride), Math.ceil(width / stride)]
  // Half of what the kernel overhangs in total goes before the picture, rounded down, so an odd
  // pixel falls behind it. For 256 pixels, stride 2 and a kernel of 3 the overhang is 127 * 2 + 3
  // - 256 = 1, hence 0 before; at stride 1 it is 2, hence 1 before. A small kernel with a large
  // stride would go below 0 and is held there.
  const before = (size: number, newSize: number, reach: number) =>
    Math.max(0, (newSize - 1) * stride + reach - size) >> 1
  const [above, beside] = [before(height, newHeight, rows), before(width, newWidth, columns)]
  for (let y = 0; y < newHeight; y++) {
    const top = y * stride - above
    for (let x = 0; x < newWidth; x++) {
      const left = x * stride - beside
      // Cuts the kernel to the picture, so the callbacks need no checks of their own, and what
      // lies outside counts as 0. With a kernel of 3 and `top` at -1, rows 1 and 2 remain.
      visit(
        y * newWidth + x,
        top,
        left,
        Math.max(0, -top),
        Math.min(rows, height - top),
        Math.max(0, -left),
        Math.min(columns, width - left),
      )
    }
  }
  return [newHeight, newWidth]
}

/** Each channel of the result sees all channels around its place. */
function convolve([{ shape, values }, kernel, bias]: Sources, stride: number): Tensor {
  const [, , width, depth] = shape
  // The first side of the kernel, elsewhere the count, holds the channels of the result.
  const [newDepth, rows, columns] = kernel.shape
  // Must round as `eachPlace` does, or the places it hands out would not fit this array.
  const result = new Float32Array(Math.ceil(shape[1] / stride) * Math.ceil(width / stride) * newDepth)
  const weights = kernel.values
  const [newHeight, newWidth] = eachPlace(
    shape,
    kernel.shape,
    stride,
    (place, top, left, firstRow, lastRow, first, last) => {
      for (let channel = 0; channel < newDepth; channel++) {
        let sum = bias.values[channel]!
        for (let row = firstRow; row < lastRow; row++) {
          // A row of the kernel and the stretch of picture under it both lie in memory without
          // gaps, so one loop runs over columns and channels together: 3 columns at depth 4 are 12
          // products.
          let from = ((top + row) * width + left + first) * depth
          let weight = ((channel * rows + row) * columns + first) * depth
          for (const end = weight + (last - first) * depth; weight < end; weight++)
            sum += values[from++]! * weights[weight]!
        }
        result[place * newDepth + channel] = sum
      }
    },
  )
  return { shape: [1, newHeight, newWidth, newDepth], values: result }
}

/** Each channel sees itself alone. */
function convolveChannels([{ shape, values }, kernel, bias]: Sources, stride: number): Tensor {
  const [, height, width, depth] = shape
  const [, , columns] = kernel.shape
  const result = new Float32Array(Math.ceil(height / stride) * Math.ceil(width / stride) * depth)
  const weights = kernel.values
  const [newHeight, newWidth] = eachPlace(
    shape,
    kernel.shape,
    stride,
    (place, top, left, firstRow, lastRow, first, last) => {
      const to = place * depth
      // The sums grow directly in the result, so the bias has to be there before the first product
      // is added.
      for (let channel = 0; channel < depth; channel++) result[to + channel] = bias.values[channel]!
      for (let row = firstRow; row < lastRow; row++) {
        for (let column = first; column < last; column++) {
          const from = ((top + row) * width + left + column) * depth
          // Here the kernel's last side is the channel, so weights and pixels of one place line up
          // index by index.
          const weight = (row * columns + column) * depth
          for (let channel = 0; channel < depth; channel++)
            result[to + channel]! += values[from + channel]! * weights[weight + channel]!
        }
      }
    },
  )
  return { shape: [1, newHeight, newWidth, depth], values: result }
}

/** Twice as high and wide, with what lies between the pixels. */
function doubled({ shape: [, height, width, depth], values }: Tensor): Tensor {
  const result = new Float32Array(values.length * 4)
  let to = 0
  for (let y = 0; y < height * 2; y++) {
    // Measured between pixel centres: (y + 0.5) / 2 - 0.5. Rows 0 to 3 of the result fall on 0
    // (held there from -0.25), 0.25, 0.75 and 1.25 of the source. Two rows of values 0 and 8 thus
    // become 0, 2, 6 and 8, the last because `below` stops at the final row and blends it with
    // itself.
    const down = Math.max(0, y / 2 - 0.25)
    const [above, below] = [Math.floor(down), Math.min(height - 1, Math.floor(down) + 1)]
    for (let x = 0; x < width * 2; x++) {
      const across = Math.max(0, x / 2 - 0.25)
      const [left, right] = [Math.floor(across), Math.min(width - 1, Math.floor(across) + 1)]
      for (let channel = 0; channel < depth; channel++) {
        // Blends along one row; the two results are then blended downwards.
        const between = (row: number) => {
          const start = values[(row * width + left) * depth + channel]!
          return start + (values[(row * width + right) * depth + channel]! - start) * (across - left)
        }
        const upper = between(above)
        result[to++] = upper + (between(below) - upper) * (down - above)
      }
    }
  }
  return { shape: [1, height * 2, width * 2, depth], values: result }
}

/** Each pixel becomes a field as large as the kernel. */
function unfold([{ shape, values }, kernel, bias]: Sources): Tensor {
  const [, height, width, depth] = shape
  const [newDepth, rows, columns] = kernel.shape
  const result = new Float32Array(height * rows * width * columns * newDepth)
  let to = 0
  for (let y = 0; y < height * rows; y++) {
    for (let x = 0; x < width * columns; x++) {
      // The fields lie side by side without overlap, so each pixel of the result comes from one
      // source pixel. With a kernel of 2 by 2, row 5 and column 2 read source row 2, column 1,
      // through kernel row 1, column 0.
      const from = (Math.floor(y / rows) * width + Math.floor(x / columns)) * depth
      for (let channel = 0; channel < newDepth; channel++) {
        const weight = ((channel * rows + (y % rows)) * columns + (x % columns)) * depth
        let sum = bias.values[channel]!
        for (let own = 0; own < depth; own++) sum += values[from + own]! * kernel.values[weight + own]!
        result[to++] = sum
      }
    }
  }
  return { shape: [1, height * rows, width * columns, newDepth], values: result }
}
