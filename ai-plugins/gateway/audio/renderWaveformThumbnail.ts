/*
 * Decodes a sound, finds the lowest and highest sample for each column of the picture, and strokes
 * one line through them from left to right.
 */
import { drawingContext } from 'basics/canvas'

interface WaveformOptions {
  readonly width?: number
  readonly height?: number
  readonly backgroundColor?: string
  readonly waveformColor?: string
  /** Short clips are stretched; of long ones the picture shows the beginning. */
  readonly pixelsPerSecond?: number
}

/** Draws the first channel of an audio file as a PNG. */
export async function renderWaveformThumbnail(
  file: Blob,
  {
    width = 256,
    height = 256,
    backgroundColor = 'transparent',
    waveformColor = 'black',
    pixelsPerSecond = 100,
  }: WaveformOptions = {},
): Promise<Blob> {
  const sound = await decode(file)
  // Columns for the whole sound, of which `width` are drawn. At width 512, 2 seconds need 200 and
  // get 512; 10 seconds get 1000, so the picture ends at 5.12 seconds.
  const columns = Math.max(width, Math.ceil(sound.duration * pixelsPerSecond))
  const canvas = document.createElement('canvas')
  Object.assign(canvas, { width, height })
  const context = drawingContext(canvas)
  context.fillStyle = backgroundColor
  context.fillRect(0, 0, width, height)
  const middle = height / 2
  context.beginPath()
  context.moveTo(0, middle)
  for (const [x, { least, most }] of loudness(sound.getChannelData(0), sound.length / columns, width).entries()) {
    // Canvas heights grow downwards: a sample of 1 lands at the top, -1 at the bottom.
    context.lineTo(x, middle - most * middle)
    context.lineTo(x, middle - least * middle)
  }
  context.strokeStyle = waveformColor
  context.stroke()
  return new Promise((resolve, reject) =>
    canvas.toBlob((png) => (png ? resolve(png) : reject(new Error('Canvas to Blob conversion failed')))),
  )
}

async function decode(file: Blob): Promise<AudioBuffer> {
  const context = new AudioContext()
  try {
    return await context.decodeAudioData(await file.arrayBuffer())
  } finally {
    // Also closed when decoding fails, since an open context holds on to audio resources.
    await context.close()
  }
}

/** The lowest and the highest sample under each of the first columns. */
function loudness(samples: Float32Array, samplesPerColumn: number, columns: number) {
  return Array.from({ length: columns }, (_, column) => {
    // Starts the wrong way round, so the first sample replaces both.
    let [least, most] = [1, -1]
    for (let step = 0; step < samplesPerColumn; step++) {
      // `samplesPerColumn` may be a fraction, hence the rounding down.
      const sample = samples[Math.floor(column * samplesPerColumn + step)]
      if (sample === undefined) break
      least = Math.min(least, sample)
      most = Math.max(most, sample)
    }
    return { least, most }
  })
}
