/** How a configuration switches a part of the interface on: plainly, or with options of its own. */
export type ShowOption = boolean | { readonly show?: boolean } | null

export const isShown = (option: ShowOption | undefined): boolean =>
  typeof option === 'object' && option ? (option.show ?? true) : option === true
