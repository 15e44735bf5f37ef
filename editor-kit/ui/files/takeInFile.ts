import { EngineError } from 'editor-kit/api'
import { lookAt, takeIn, takeInMedium, UnusableFile } from 'editor-kit/incoming'
import { detectMimeType } from './detectMimeType'

/** Any file tells its kind in these. */
const beginning = 8192

/** What browsers call it when a file was moved, deleted or changed after it was chosen. */
const unreadable = ['NotFoundError', 'NotReadableError']

async function startOf(file: File): Promise<Uint8Array> {
  return new Uint8Array(await file.slice(0, beginning).arrayBuffer())
}

/** The type that a file will have once it was taken in. Pictures are known by their content, whatever their names say. */
export async function typeOnceIn(file: File): Promise<string> {
  const start = await startOf(file).catch(() => undefined)
  // There is nothing to know it by. Taking it in says why.
  if (!start?.length) return file.type
  const { becomes, type } = lookAt(start, file.name)
  const isMisnamed = becomes !== file.type && [becomes, file.type].some((type) => type.startsWith('image/'))
  if (isMisnamed || becomes !== type) return becomes
  const detected = (await detectMimeType(file)) ?? ''
  if (!detected.startsWith('video/')) return detected
  // A film without pictures is a sound.
  return takeInMedium(file, file.name).then(
    (taken) => (taken.size ? detected : taken.type),
    () => detected,
  )
}

/** A file of the person's as the editor can show or play it. Throws what the person reads where nothing can be done with it. */
export async function takeInFile(file: File): Promise<File> {
  try {
    const { becomes } = lookAt(await startOf(file), file.name)
    if (file.size === 0) throw new UnusableFile(file.name, 'damaged')
    if (/^(?:audio|video)\//.test(becomes)) {
      const taken = await takeInMedium(file, file.name)
      const isAsItWas = taken.file === file && (taken.size !== undefined || file.type.startsWith('audio/'))
      return isAsItWas ? file : new File([taken.file], file.name, { type: taken.type })
    }
    if (!becomes.startsWith('image/')) return file
    const bytes = new Uint8Array(await file.arrayBuffer())
    const taken = await takeIn(bytes, file.name)
    const isAsItWas = taken.bytes === bytes && taken.type === file.type
    return isAsItWas ? file : new File([taken.bytes], file.name, { type: taken.type })
  } catch (error) {
    if (error instanceof DOMException && unreadable.includes(error.name))
      throw toldInWords(new UnusableFile(file.name, 'gone', { cause: error }))
    throw error instanceof UnusableFile ? toldInWords(error) : error
  }
}

const toldInWords = ({ file, message, problem }: UnusableFile) =>
  new EngineError({
    code: `UPLOAD.${problem.toUpperCase()}`,
    category: 'upload',
    message,
    hint: '',
    args: { name: file },
    docs: '',
    silent: false,
  })
