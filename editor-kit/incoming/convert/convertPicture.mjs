// The script of a worker that makes a picture one of a format that browsers show. Node has to run it as it is, too, and so it is
// plain JavaScript. Its libraries are large, and come with the first such picture only.
import { unzlibSync, zlibSync } from 'fflate'

// What the libraries look for: one thinks that it is in Node wherever it is bundled, another that it is on a page.
globalThis.Buffer ??= Uint8Array
globalThis.window ??= globalThis
globalThis.pako ??= { inflate: (packed) => unzlibSync(packed) }

/** @typedef {{ width: number, height: number, data: Uint8Array, profile?: Uint8Array }} Pixels Red, green, blue and opacity. */
/** @typedef {Pixels & { inks?: true }} Picture Its pixels may be cyan, magenta, yellow and black instead. */

const port = globalThis.process?.getBuiltinModule?.('node:worker_threads').parentPort
const answer = (message, moved) => (port ?? self).postMessage(message, moved)

const convert = async ({ bytes, type, profile }) => {
  try {
    const picture = await (type === 'image/heic' ? decodeHeic(bytes) : decodeTiff(bytes))
    const file = picture.inks ? encodeInks(picture) : await encode({ profile, ...picture }, type === 'image/heic')
    answer(file, [file.bytes.buffer])
  } catch (error) {
    answer({ failure: String(error) })
  }
}
if (port) port.on('message', convert)
else self.onmessage = ({ data }) => convert(data)

/** @returns {Promise<Pixels>} */
async function decodeHeic(bytes) {
  const { default: libheif } = await import('libheif-js/wasm-bundle.js')
  const pictures = new libheif.HeifDecoder().decode(bytes)
  const picture = pictures.find((each) => each.is_primary()) ?? pictures[0]
  if (!picture) throw new Error('There is no picture in it.')
  const [width, height] = [picture.get_width(), picture.get_height()]
  const data = new Uint8Array(width * height * 4)
  await new Promise((resolve, reject) => {
    picture.display({ data, width, height }, (shown) => (shown ? resolve() : reject(new Error('It is damaged.'))))
  })
  return { width, height, data }
}

const profileTag = 't34675'
const orientationTag = 't274'

/** @returns {Promise<Picture>} */
async function decodeTiff(bytes) {
  const { default: UTIF } = await import('utif2')
  const file = bytes.buffer.slice(bytes.byteOffset, bytes.byteOffset + bytes.byteLength)
  const [picture] = UTIF.decode(file)
  if (!isPlain(picture)) throw new Error('It is of a kind that the decoder makes a wrong picture of.')
  UTIF.decodeImage(file, picture)
  if (!picture?.width) throw new Error('There is no picture in it.')
  const profile = picture[profileTag]
  const inks = inksIn(picture)
  return {
    ...upright(picture.width, picture.height, inks ?? UTIF.toRGBA8(picture), picture[orientationTag]?.[0]),
    ...(profile && { profile: Uint8Array.from(profile) }),
    ...(inks && { inks: true }),
  }
}

/** How pixels may be packed, and what their numbers may mean: grey, red with green and blue, places in a list, inks, or brightness. */
const packings = [1, 2, 3, 4, 5, 6, 7, 8, 32_773, 32_946]
const meanings = [0, 1, 2, 3, 5, 6]

/** Whole numbers, that is: scientists and photographers also keep fractions. */
const isPlain = ({ t259: [packing] = [1], t262: [meaning] = [1], t339: [numbers] = [1] }) =>
  packings.includes(packing) && meanings.includes(meaning) && numbers === 1

/** Of a picture for a press: what its inks look like only its profile tells. */
function inksIn({
  width,
  height,
  data,
  isLE,
  t258: [bits],
  t262: [colors],
  t277: [samples] = [4],
  t284: [plane] = [1],
}) {
  if (colors !== 5 || samples < 4 || plane !== 1 || bits % 8 !== 0) return undefined
  const bytes = bits / 8
  const most = isLE ? bytes - 1 : 0
  const inks = new Uint8Array(width * height * 4)
  for (let at = 0; at < inks.length; at++) inks[at] = data[((at >> 2) * samples + (at & 3)) * bytes + most]
  return inks
}

/** How a camera was held, from 1 to 8: where the first row and column are. */
function upright(width, height, data, orientation = 1) {
  if (orientation === 1) return { width, height, data }
  const isTurned = orientation > 4
  const [right, down] = [[2, 3, 7, 8].includes(orientation), [3, 4, 6, 7].includes(orientation)]
  const source = new Uint32Array(data.buffer, data.byteOffset, width * height)
  const turned = new Uint32Array(width * height)
  const columns = isTurned ? height : width
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++) {
      const [across, along] = isTurned ? [y, x] : [x, y]
      const rows = isTurned ? width : height
      const column = right ? columns - 1 - across : across
      const row = down ? rows - 1 - along : along
      turned[row * columns + column] = source[y * width + x]
    }
  return { width: columns, height: (width * height) / columns, data: new Uint8Array(turned.buffer) }
}

/** What has few pixels may be a drawing, and loses nothing; a photo would take too much room. */
const mostLossless = 4_000_000

async function encode({ width, height, data, profile }, isPhoto) {
  if (!(isPhoto || width * height > mostLossless) || !isOpaque(data))
    return { type: 'image/png', bytes: png(width, height, data, profile) }
  const { encode: encodeJpeg } = await import('jpeg-js')
  const { data: photo } = encodeJpeg({ width, height, data }, 92)
  return { type: 'image/jpeg', bytes: withProfile(photo, profile) }
}

function isOpaque(data) {
  for (let at = 3; at < data.length; at += 4) if (data[at] < 255) return false
  return true
}

/** A JPEG can hold inks, and browsers show them by their profile. */
function encodeInks({ width, height, data, profile }) {
  const segment = (marker, ...content) => [0xff, marker, 0, content.length + 2, ...content]
  const sides = [height >> 8, height & 255, width >> 8, width & 255]
  const inks = [1, 2, 3, 4]
  const start = [
    ...[0xff, 0xd8],
    // By this mark, whose last byte says that the colours are inks, everybody takes 255 for no ink.
    ...segment(0xee, ...letters('Adobe'), 0, 100, 0, 0, 0, 0, 0),
    ...segment(0xdb, 0, ...Array(64).fill(coarseness)),
    ...segment(0xc0, 8, ...sides, inks.length, ...inks.flatMap((ink) => [ink, 0x11, 0])),
    ...segment(0xc4, 0, ...codeLengths({ 4: 12 }), ...Array(12).keys()),
    ...segment(0xc4, 0x10, ...codeLengths({ 2: 1, 8: runs.length }), 0, ...runs),
    ...segment(0xda, inks.length, ...inks.flatMap((ink) => [ink, 0]), 0, 63, 0),
  ]
  const photo = join([Uint8Array.from(start), inkPixels(width, height, data), Uint8Array.of(0xff, 0xd9)])
  return { type: 'image/jpeg', bytes: withProfile(photo, profile) }
}

/** What is finer than this in a block of pixels is left out. */
const coarseness = 3
/** How many zeros stand before a number, and how many bits it has: all codes but the one for the end of a block, equally long. */
const runs = Array.from({ length: 16 }, (_, zeros) =>
  Array.from({ length: 10 }, (_, bits) => (zeros << 4) | (bits + 1)),
)
  .flat()
  .concat(0xf0)
const codeLengths = (counts) => Array.from({ length: 16 }, (_, index) => counts[index + 1] ?? 0)

const [rowOf, columnOf] = [(place) => place >> 3, (place) => place & 7]
const diagonalOf = (place) => rowOf(place) + columnOf(place)
/** From coarse to fine, to and fro. */
const order = Array.from({ length: 64 }, (_, place) => place).sort((a, b) => {
  const along = diagonalOf(a) % 2 === 1 ? rowOf : columnOf
  return diagonalOf(a) - diagonalOf(b) || along(a) - along(b)
})
const waves = Float32Array.from(
  { length: 64 },
  (_, at) => Math.cos(((2 * columnOf(at) + 1) * rowOf(at) * Math.PI) / 16) * (rowOf(at) === 0 ? Math.SQRT1_2 : 1) * 0.5,
)

function inkPixels(width, height, data) {
  const bits = new BitWriter()
  const codes = new Map(runs.map((run, index) => [run, 64 + index]))
  const before = [0, 0, 0, 0]
  const block = new Float32Array(64)
  for (let y = 0; y < height; y += 8)
    for (let x = 0; x < width; x += 8)
      for (let ink = 0; ink < 4; ink++) {
        for (let at = 0; at < 64; at++) {
          const row = Math.min(y + rowOf(at), height - 1)
          const column = Math.min(x + columnOf(at), width - 1)
          block[at] = 127 - data[(row * width + column) * 4 + ink]
        }
        // Once along the rows and once along the columns, which change places each time.
        const numbers = intoWaves(intoWaves(block))
        const [mean, ...finer] = order.map((place) => Math.round(numbers[place] / coarseness))
        const change = mean - before[ink]
        before[ink] = mean
        bits.write(lengthOf(change), 4)
        bits.writeNumber(change)
        let zeros = 0
        for (const number of finer) {
          if (number === 0) {
            zeros++
            continue
          }
          for (; zeros > 15; zeros -= 16) bits.write(codes.get(0xf0), 8)
          bits.write(codes.get((zeros << 4) | lengthOf(number)), 8)
          bits.writeNumber(number)
          zeros = 0
        }
        if (zeros > 0) bits.write(0, 2)
      }
  return bits.end()
}

function intoWaves(block) {
  const turned = new Float32Array(64)
  for (let row = 0; row < 8; row++)
    for (let wave = 0; wave < 8; wave++) {
      let sum = 0
      for (let at = 0; at < 8; at++) sum += block[row * 8 + at] * waves[wave * 8 + at]
      turned[wave * 8 + row] = sum
    }
  return turned
}

const lengthOf = (number) => 32 - Math.clz32(Math.abs(number))

class BitWriter {
  bytes = new Uint8Array(1 << 20)
  length = 0
  held = 0
  count = 0

  write(value, length) {
    this.held = (this.held << length) | value
    this.count += length
    while (this.count >= 8) {
      this.count -= 8
      this.add((this.held >> this.count) & 255)
    }
    this.held &= (1 << this.count) - 1
  }

  /** Negative ones are counted from the other end. */
  writeNumber(number) {
    const length = lengthOf(number)
    this.write(number < 0 ? number + (1 << length) - 1 : number, length)
  }

  add(byte) {
    if (this.length + 2 > this.bytes.length) this.bytes = join([this.bytes, new Uint8Array(this.bytes.length)])
    this.bytes[this.length++] = byte
    // Otherwise it would begin a mark.
    if (byte === 255) this.bytes[this.length++] = 0
  }

  end() {
    if (this.count > 0) this.write((1 << (8 - this.count)) - 1, 8 - this.count)
    return this.bytes.subarray(0, this.length)
  }
}

const letters = (text) => Uint8Array.from(text, (letter) => letter.charCodeAt(0))
const number = (value) => [value >>> 24, (value >>> 16) & 255, (value >>> 8) & 255, value & 255]

function join(pieces) {
  const joined = new Uint8Array(pieces.reduce((sum, { length }) => sum + length, 0))
  let at = 0
  for (const piece of pieces) {
    joined.set(piece, at)
    at += piece.length
  }
  return joined
}

/** A segment of a JPEG holds this much of a profile at most. */
const largestPiece = 65_519

function withProfile(photo, profile) {
  if (!profile) return Uint8Array.from(photo)
  const count = Math.ceil(profile.length / largestPiece)
  const segments = Array.from({ length: count }, (_, index) => {
    const piece = profile.subarray(index * largestPiece, (index + 1) * largestPiece)
    const length = piece.length + 16
    return join([[0xff, 0xe2, length >> 8, length & 255], letters('ICC_PROFILE\0'), [index + 1, count], piece])
  })
  return join([photo.subarray(0, 2), ...segments, photo.subarray(2)])
}

function png(width, height, data, profile) {
  const row = width * 4
  const rows = new Uint8Array((row + 1) * height)
  // Each row begins with the way in which it is written: as the difference to the one above.
  for (let y = 0; y < height; y++) {
    const at = y * (row + 1)
    rows[at] = 2
    for (let x = 0; x < row; x++) rows[at + 1 + x] = data[y * row + x] - (y > 0 ? data[(y - 1) * row + x] : 0)
  }
  return join([
    letters('\x89PNG\r\n\x1a\n'),
    chunk('IHDR', Uint8Array.from([...number(width), ...number(height), 8, 6, 0, 0, 0])),
    ...(profile ? [chunk('iCCP', join([letters('profile\0\0'), zlibSync(profile)]))] : []),
    chunk('IDAT', zlibSync(rows, { level: 4 })),
    chunk('IEND', new Uint8Array()),
  ])
}

const checksums = Uint32Array.from({ length: 256 }, (_, byte) => {
  let value = byte
  for (let bit = 0; bit < 8; bit++) value = value & 1 ? 0xedb88320 ^ (value >>> 1) : value >>> 1
  return value
})

function chunk(type, data) {
  const content = join([letters(type), data])
  let sum = 0xffffffff
  for (const byte of content) sum = checksums[(sum ^ byte) & 0xff] ^ (sum >>> 8)
  return join([number(data.length), content, number((sum ^ 0xffffffff) >>> 0)])
}
