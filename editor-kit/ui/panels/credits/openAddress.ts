/** Shows an address beside the editor. The page there gets no hold of this one. */
export function openAddress(address: string): void {
  const opened = window.open(address, '_blank')
  if (!opened) return
  opened.opener = null
  opened.focus()
}
