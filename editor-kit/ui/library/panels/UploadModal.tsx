/*
 * Shows one of two dialogs on top of the editor: a loading one while files are being uploaded, or
 * an error one once an upload has failed. Files, progress and error live in the shared upload
 * state, which this component reads and, on dismissing an error, clears. The title depends on the
 * detected file types and so arrives later than the files.
 */
import { Button, Dialog, Heading, OverlayPortal } from 'editor-kit/ui/design-system'
import { detectMimeType } from 'editor-kit/ui/files'
import { useUploadActions, useUploadState } from 'editor-kit/ui/frame'
import { localizeEngineError, type TranslationKey, useTranslate } from 'editor-kit/ui/translations'
import { useEffect, useState } from 'react'
import { formatByteSize } from './formatByteSize'

const titles: Readonly<Record<string, TranslationKey>> = {
  image: 'input.uploadImage',
  video: 'input.uploadVideo',
  audio: 'input.uploadAudio',
}

function titleFor(types: readonly string[]): TranslationKey {
  // Two images, `image/png` and `image/jpeg`, shrink to the single kind `image` and give
  // `input.uploadImage`. An image with a video leaves two kinds, and an undetected type gives an
  // empty one; both end in `input.uploadFiles`.
  const [kind = '', ...others] = new Set(types.map((type) => type.split('/')[0]))
  return (others.length === 0 && titles[kind]) || 'input.uploadFiles'
}

/** What is being uploaded, by what the files really are. Nothing until that is known. */
function useUploadTitle(files: readonly File[] | undefined): TranslationKey | undefined {
  const [title, setTitle] = useState<TranslationKey>()
  useEffect(() => {
    // Clears the title of the previous files, which would otherwise stay until the new types are
    // known.
    setTitle(undefined)
    if (!files?.length) return
    // Detection may finish after the files have changed or the component has gone; the cleanup
    // makes such a late result count for nothing.
    let isCurrent = true
    Promise.all(files.map(async (file) => (await detectMimeType(file)) ?? '')).then((types) => {
      if (isCurrent) setTitle(titleFor(types))
    })
    return () => {
      isCurrent = false
    }
  }, [files])
  return title
}

/** Tells how far uploads are, and why one didn't succeed. */
export function UploadModal() {
  const { upload, uploadError, uploadProgress } = useUploadState()
  const { setUpload, setUploadError, setUploadProgress } = useUploadActions()
  const t = useTranslate()
  const titleKey = useUploadTitle(upload)
  const title = titleKey ? t(titleKey) : ''

  // All three go together. If only the error were cleared, the remaining files would bring the
  // loading dialog back.
  const forget = () => {
    setUpload(undefined)
    setUploadError(undefined)
    setUploadProgress(undefined)
  }
  // An error takes precedence: it hides the loading dialog even though the files are still in the
  // state.
  const hasFailed = uploadError !== undefined
  const reason = localizeEngineError(uploadError, t)
  // Serves as both the visible text and the accessible name of the error dialog.
  const description = reason?.description ?? t('error.upload.description')
  const back = t('common.back')
  return (
    <OverlayPortal>
      <Dialog
        show={hasFailed}
        type="error"
        aria-label={description}
        clickOutsideToClose={false}
        onClose={forget}
        footer={
          <Dialog.Footer>
            <Button name="upload-error-button-close" aria-label={back} onClick={forget}>
              {back}
            </Button>
          </Dialog.Footer>
        }
      >
        <Heading level={1} multiline>
          {reason?.message ?? t('error.upload')}
        </Heading>
        <p>{description}</p>
      </Dialog>
      <Dialog
        show={!hasFailed && Boolean(upload?.length)}
        type="loading"
        data-cy="uploadingFile"
        aria-label={title}
        clickOutsideToClose={false}
        progress={uploadProgress ?? 'indeterminate'}
      >
        <UploadSummary title={title} files={upload ?? []} />
      </Dialog>
    </OverlayPortal>
  )
}

/**
 * Shows the total size of all files: 1,500,000 and 734,000 bytes add up to "2.23 MB". An empty
 * list adds up to 0 and reads "0 B".
 */
const UploadSummary = ({ title, files }: { readonly title: string; readonly files: readonly File[] }) => (
  <>
    <Heading level={1}>{title}</Heading>
    <p>{formatByteSize(files.reduce((sum, { size }) => sum + size, 0))}</p>
  </>
)
