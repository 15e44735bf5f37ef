/** Lies over what is switched off. */
export const StrikeThrough = ({ className }: { readonly className?: string }) => (
  <svg aria-hidden="true" width="16" height="16" viewBox="0 0 16 16" className={className}>
    <path d="M1 1L15 15" stroke="currentColor" strokeOpacity={0.9} strokeWidth={1.5} />
  </svg>
)
