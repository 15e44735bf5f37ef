interface UploadSource {
  readonly id: string
  readonly mimeTypes: readonly string[]
  /** The collections of the asset library that show it. */
  readonly entries: readonly string[]
}

const motion = ['image/gif', 'image/apng']
const types = {
  image: ['image/jpeg', 'image/png', 'image/webp', 'image/avif', 'image/svg+xml', 'image/bmp', ...motion],
  video: ['application/json', 'video/mp4', 'video/quicktime', 'video/webm', 'video/matroska', ...motion],
  audio: ['audio/mpeg', 'audio/mp3', 'audio/x-m4a', 'audio/wav'],
}

/** Where uploads go by their type. What moves is taken as a picture and as a film. */
export const defaultUploadSources: readonly UploadSource[] = Object.entries(types).map(([kind, mimeTypes]) => ({
  id: `zv.zelvan.${kind}.upload`,
  mimeTypes,
  entries: [`zv.zelvan.${kind}`, 'zv.zelvan.upload'],
}))
