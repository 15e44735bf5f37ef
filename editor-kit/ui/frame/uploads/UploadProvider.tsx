import { createContext, type ReactNode, useContext, useMemo, useState } from 'react'

interface UploadState {
  /** The files that are on their way. */
  readonly upload: readonly File[] | undefined
  readonly uploadError: unknown
  /** Per cent of all bytes. */
  readonly uploadProgress: number | undefined
}

interface UploadActions {
  setUpload(files: readonly File[] | undefined): void
  setUploadError(error: unknown): void
  setUploadProgress(percent: number | undefined): void
}

const UploadStateContext = createContext<UploadState>({ upload: [], uploadError: undefined, uploadProgress: 0 })

const UploadActionsContext = createContext<UploadActions>({
  setUpload() {},
  setUploadError() {},
  setUploadProgress() {},
})

export const useUploadState = () => useContext(UploadStateContext)
export const useUploadActions = () => useContext(UploadActionsContext)

/** What is being uploaded, from wherever in the editor, so that one dialog can tell of it. */
export function UploadProvider({ children }: { readonly children?: ReactNode }) {
  const [upload, setUpload] = useState<UploadState['upload']>()
  const [uploadError, setUploadError] = useState<unknown>()
  const [uploadProgress, setUploadProgress] = useState<number>()
  const state = useMemo(() => ({ upload, uploadError, uploadProgress }), [upload, uploadError, uploadProgress])
  const actions = useMemo(() => ({ setUpload, setUploadError, setUploadProgress }), [])
  return (
    <UploadActionsContext value={actions}>
      <UploadStateContext value={state}>{children}</UploadStateContext>
    </UploadActionsContext>
  )
}
