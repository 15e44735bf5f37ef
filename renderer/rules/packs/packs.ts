import type { PackPlan } from 'renderer/bridge'

/** A pack's id as its title suggests it: "Café Noir 2.0" becomes "cafe-noir-2.0". */
export const packIdFromTitle = (title: string): string =>
  title
    .normalize('NFKD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .replace(/[^a-z0-9.]+/g, '-')
    .replace(/^[-.]+|[-.]+$/g, '')
    .replace(/[-.]*\.[-.]*/g, '.')

/** How many items of a kind a planned pack would bring. */
export const sourceItemCount = (plan: PackPlan | null | undefined, kind: string): number =>
  plan?.sources.find((source) => source.kind === kind)?.items ?? 0
