/** Shows all of what the keyboard has reached in a row: browsers leave it cut off as long as some of it is seen. */
export function revealFocused({ target }: { readonly target: EventTarget | null }): void {
  if (target instanceof Element && target.matches(':focus-visible'))
    target.scrollIntoView({ block: 'nearest', inline: 'nearest' })
}
