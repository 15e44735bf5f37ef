/** The window's own question. It stops the page, so the menu that led to it has to be gone from the screen before. */
export async function confirmed(question: string): Promise<boolean> {
  await new Promise<unknown>((painted) => requestAnimationFrame(() => setTimeout(painted)))
  return window.confirm(question)
}
