/** Works a value out once for each record. Records are never changed, so an unchanged one gives the same object again. */
export function derived<From extends object, To>(derive: (from: From) => To): (from: From) => To {
  const kept = new WeakMap<From, { readonly value: To }>()
  return (from) => {
    const found = kept.get(from)
    if (found) return found.value
    const value = derive(from)
    kept.set(from, { value })
    return value
  }
}
