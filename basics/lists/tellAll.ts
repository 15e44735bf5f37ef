/** Calls all who listen, in their order. One that fails keeps nobody else from hearing. */
export function tellAll<Given extends readonly unknown[]>(
  listeners: Iterable<(...given: Given) => void>,
  ...given: Given
): void {
  for (const listener of [...listeners]) {
    try {
      listener(...given)
    } catch (error) {
      console.error(error)
    }
  }
}
