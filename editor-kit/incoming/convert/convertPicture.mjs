// The script of a worker that makes a picture one of a format that browsers show. Node has to run it as it is, too, and so it is
// plain JavaScript. Its libraries are large, and come with the first such picture only.
import { unzlibSync, zlibSync } from 'fflate'

// What the libraries look for: one thinks that it is in Node wherever it is bundled, another that it is on a page.
globalThis.Buffer ??= Uint8Array
globalThis.window ??= globalThis
globalThis.pako ??= { inflate: (packed) => unzlibSync(packed) }

/** @typedef {{ width: number, height: number, data: Uint8Array, profile?: Uint8Array }} Pixels Red, green, blue and opacity. */

const port = globalThis.process?.getBuiltinModule?.('node:worker_threads').parentPort
const answer = (message, moved) => (port ?? self).postMessage(message, moved)

const convert = async ({ bytes, type, profile }) => {
  try {
    const pixels = await (type === 'image/heic' ? decodeHeic(bytes) : decodeTiff(bytes))
    const file = await encode({ profile, ...pixels }, type === 'image/heic')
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

/** @returns {Promise<Pixels>} */
async function decodeTiff(bytes) {
  const { default: UTIF } = await import('utif2')
  const file = bytes.buffer.slice(bytes.byteOffset, bytes.byteOffset + bytes.byteLength)
  const [picture] = UTIF.decode(file)
  UTIF.decodeImage(file, picture)
  if (!picture?.width) throw new Error('There is no picture in it.')
  const profile = picture[profileTag]
  return {
    ...upright(picture.width, picture.height, UTIF.toRGBA8(picture), picture[orientationTag]?.[0]),
    ...(profile && { profile: Uint8Array.from(profile) }),
  }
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
