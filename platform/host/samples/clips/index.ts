// The clips that the scripted agent hands out, instead of any that a model would make. `tools/sample-clips` records them.

interface ClipFile {
  readonly name: string
  readonly width: number
  readonly height: number
}

/** Four seconds each. They lie beside the page, since its policy lets media come from there only. */
export const clipFiles: readonly ClipFile[] = [
  { name: 'wide.mp4', width: 640, height: 360 },
  { name: 'square.mp4', width: 400, height: 400 },
  { name: 'tall.mp4', width: 360, height: 640 },
]

export const clipSeconds = 4

export const clipAddress = ({ name }: ClipFile) => `./samples/clips/${name}`

/** The clip whose shape comes closest. */
export function clipOfRatio(ratio: number): ClipFile {
  const distance = ({ width, height }: ClipFile) => Math.abs(Math.log(width / height / ratio))
  return clipFiles.reduce((closest, clip) => (distance(clip) < distance(closest) ? clip : closest))
}
