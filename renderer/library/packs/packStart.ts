import type { DesignSummary } from 'renderer/bridge'

/** What a new pack begins with: saved designs by their addresses, and styles by their ids. */
export interface PackStart {
  readonly designs: readonly { readonly uri: string; readonly title: string }[]
  readonly styles: readonly string[]
}

type StyledDocument = Pick<DesignSummary, 'designUri' | 'designBrandId'>

/** The styles that the tabs of these files apply, each once. */
export function stylesOfFiles(designs: readonly DesignSummary[], isChosen: (uri: string) => boolean): string[] {
  const documents = designs.flatMap((design): readonly StyledDocument[] =>
    design.tabs?.length ? design.tabs : [design],
  )
  const styles = documents.flatMap(({ designUri, designBrandId }) =>
    designUri && designBrandId && isChosen(designUri) ? [designBrandId] : [],
  )
  return [...new Set(styles)]
}
