const worn = new WeakMap<Element, Set<readonly string[]>>()

/**
 * Puts the classes of a theme on an element until the returned function is called. Where editors share the element, as while a
 * page replaces one by the next, the latest look counts, and the end of one leaves the others dressed.
 */
export function dress(element: Element, ...names: readonly string[]): () => void {
  const looks = worn.get(element) ?? new Set()
  worn.set(element, looks)
  const latest = () => [...looks].at(-1) ?? []
  const look = names.map((name) => `ozm-${name}`)
  element.classList.remove(...latest())
  element.classList.add(...look)
  looks.add(look)
  return () => {
    looks.delete(look)
    element.classList.remove(...look)
    element.classList.add(...latest())
  }
}
