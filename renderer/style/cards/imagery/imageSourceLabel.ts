/** Where a picture came from, in a word. */
export function imageSourceLabel(source: string): string {
  if (source.startsWith('workspace://')) return 'the style'
  const host = URL.parse(source.replace(/\s.*/s, ''))?.hostname
  return host ? host.replace(/^www\./, '') : source.slice(source.lastIndexOf('/') + 1) || source
}
