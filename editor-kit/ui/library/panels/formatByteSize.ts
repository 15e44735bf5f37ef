const units = ['B', 'kB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB']

/** The size of files as people read it, to three digits. */
export function formatByteSize(bytes: number): string {
  if (!Number.isFinite(bytes)) throw new TypeError(`Expected a finite number, got ${typeof bytes}: ${bytes}`)
  if (bytes < 1) return `${bytes} B`
  const unit = Math.min(Math.floor(Math.log10(bytes) / 3), units.length - 1)
  const value = Number((bytes / 1000 ** unit).toPrecision(3))
  return `${value.toLocaleString('en')} ${units[unit]}`
}
