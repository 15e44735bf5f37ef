/** For buttons on a clip: a press on them neither selects nor moves it. */
export function keepPress(button: HTMLElement | null): (() => void) | undefined {
  const keep = (event: Event) => event.stopPropagation()
  button?.addEventListener('pointerdown', keep)
  return () => button?.removeEventListener('pointerdown', keep)
}
