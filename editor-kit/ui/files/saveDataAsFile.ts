import { extensionForMimeType } from './mimeTypes'

/** Offers data as a download, with the time in its name. */
export function saveDataAsFile(data: Blob | string, type: string): void {
  const address = URL.createObjectURL(typeof data === 'string' ? new Blob([data], { type }) : data)
  const link = document.createElement('a')
  link.href = address
  link.download = `trelvo-${new Date().toISOString()}.${extensionForMimeType(type)}`
  link.click()
  // The download reads the data after this task.
  setTimeout(() => URL.revokeObjectURL(address), 60_000)
}
