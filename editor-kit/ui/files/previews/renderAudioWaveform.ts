const side = 256
const columnsPerSecond = 100
/** In bytes. Hours of sound would take more memory than the page has. */
const longestStart = 8 * 1024 ** 2

/** The first seconds of a sound as they swing; nothing when a long one can't be read by its start alone. */
export async function renderAudioWaveform(file: Blob): Promise<Blob | null> {
  const start = await file.slice(0, longestStart).arrayBuffer()
  // Decodes without a sound device.
  const sound = await new OfflineAudioContext(1, 1, 44_100).decodeAudioData(start).catch((error: unknown) => {
    if (file.size <= longestStart) throw error
  })
  if (!sound) return null
  const columns = Math.max(side, Math.ceil(sound.duration * columnsPerSecond))
  const canvas = new OffscreenCanvas(side, side)
  const context = canvas.getContext('2d')
  if (!context) throw new Error('Could not create canvas context')
  const middle = side / 2
  context.beginPath()
  context.moveTo(0, middle)
  for (const [column, { min, max }] of swings(sound.getChannelData(0), columns, side).entries()) {
    context.lineTo(column, middle - max * middle)
    context.lineTo(column, middle - min * middle)
  }
  context.stroke()
  return canvas.convertToBlob({ type: 'image/png' })
}

/** How far a sound swings in each of its first columns. */
function swings(samples: Float32Array, columns: number, shown: number) {
  const width = samples.length / columns
  return Array.from({ length: shown }, (_, column) => {
    let [min, max] = [1, -1]
    for (const sample of samples.subarray(Math.floor(column * width), Math.ceil((column + 1) * width))) {
      min = Math.min(min, sample)
      max = Math.max(max, sample)
    }
    return { min, max }
  })
}
