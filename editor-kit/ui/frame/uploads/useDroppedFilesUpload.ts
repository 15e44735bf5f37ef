import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { typeOnceIn } from 'editor-kit/ui/files'
import { useTranslate } from 'editor-kit/ui/translations'
import { useUploadableSources } from './useUploadableSources'
import { type UploadItem, useUploadHandler } from './useUploadHandler'

interface TypedFile {
  readonly file: File
  readonly type: string
}

/** What everybody can save their files as, by the kind of what a source takes. */
const usualFormats: readonly (readonly [kind: string, formats: string])[] = [
  ['image/', 'PNG, JPEG, SVG'],
  ['video/', 'MP4'],
  ['audio/', 'MP3'],
]

/** Those of the files whose content is of one of the types, since names say nothing. The person is told of the others. */
export function useFilesOfTypes() {
  const { ui } = useEditorSDK()
  const t = useTranslate()
  return async (files: readonly File[], mimeTypes: readonly string[]): Promise<readonly TypedFile[]> => {
    const typed = await Promise.all(files.map(async (file) => ({ file, type: await typeOnceIn(file) })))
    const refused = typed.filter(({ type }) => !mimeTypes.includes(type)).map(({ file }) => file.name)
    if (refused.length > 0) {
      const formats = usualFormats.filter(([kind]) => mimeTypes.some((type) => type.startsWith(kind)))
      const works = formats.map(([, names]) => names).join(', ')
      const why = `${t('warning.invalidType')}: ${refused.join(', ')}.`
      const message = works ? `${why} ${t('warning.invalidType.instead', { formats: works })}` : why
      ui.showNotification({ type: 'error', message, duration: 'long' })
    }
    return typed.filter(({ type }) => mimeTypes.includes(type))
  }
}

/** Puts dropped files into the first source that takes their type, and into the design unless they are only to be kept. */
export function useDroppedFilesUpload(
  use: Pick<UploadItem, 'applyAssetAfterUpload' | 'applyAssetTarget'> = { applyAssetAfterUpload: true },
): (files: readonly File[]) => Promise<void> {
  const filesOfTypes = useFilesOfTypes()
  const { sourcesSupportedMimeTypes: sources, allSupportedMimeTypes } = useUploadableSources()
  const { uploadHandler, uploadEnabled, uploadOptions } = useUploadHandler(allSupportedMimeTypes)
  return async (files) => {
    if (files.length === 0 || !uploadEnabled) return
    const accepted = await filesOfTypes(files, uploadOptions.supportedMimeTypes ?? allSupportedMimeTypes)
    const items = accepted.map(({ file, type }): UploadItem => {
      const source = [...sources].find(([, types]) => types.includes(type))
      return { file, addToAssetSource: source && { sourceId: source[0] }, ...use }
    })
    await uploadHandler()(items)
  }
}
