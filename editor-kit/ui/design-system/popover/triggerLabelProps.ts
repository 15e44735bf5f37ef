/** Names what opens as what opened it is named. */
export function triggerLabelProps(trigger: Element | null): {
  readonly 'aria-label'?: string
  readonly 'aria-labelledby'?: string
} {
  // An explicit reference wins over a label text, and both win over label elements.
  const labelledBy = trigger?.getAttribute('aria-labelledby')
  if (labelledBy) return { 'aria-labelledby': labelledBy }
  const label = trigger?.getAttribute('aria-label')
  if (label) return { 'aria-label': label }
  const { labels } = (trigger ?? {}) as Partial<HTMLButtonElement>
  // Labels without an id can't be referred to and drop out; with none left, the caller's own label
  // stands.
  const ids = [...(labels ?? [])].map(({ id }) => id).filter(Boolean)
  return ids.length > 0 ? { 'aria-labelledby': ids.join(' ') } : {}
}
