/** What a new pack begins with: saved designs by their addresses, and styles by their ids. */
export interface PackStart {
  readonly designs: readonly { readonly uri: string; readonly title: string }[]
  readonly styles: readonly string[]
}
