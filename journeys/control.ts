/** Lets something happen that comes from outside the window. */
export async function control(
  address: string,
  request: { readonly do: string; readonly [field: string]: unknown },
): Promise<unknown> {
  // The token is read anew for each request and becomes part of the path.
  const token = await tokenOf(address)
  const response = await fetch(`${address}${token}/control`, { method: 'POST', body: JSON.stringify(request) })
  const answer = await response.text()
  // The host's own words are preferred as the message.
  if (!response.ok) throw new Error(answer || `The host refused "${request.do}".`)
  // An empty answer is valid, but JSON.parse would throw on it.
  return answer ? JSON.parse(answer) : undefined
}

export async function tokenOf(address: string): Promise<string> {
  const page = await (await fetch(address)).text()
  return /name="brisel-run" content="(\w+)"/.exec(page)?.[1] ?? ''
}
