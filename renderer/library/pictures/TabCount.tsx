/** How many tabs a design has open, where there is more than one. */
export function TabCount({ count }: { readonly count: number | null | undefined }) {
  if (!count || count < 2) return null
  const label = `${count} tabs`
  return (
    <span className="tab-count badge" role="img" aria-label={label} title={label}>
      {count}
    </span>
  )
}
