import type { DesignVariant } from 'renderer/bridge'

const statusLabels: Readonly<Partial<Record<DesignVariant['status'], string>>> = {
  queued: 'Waiting',
  running: 'Building',
  saving: 'Saving',
  failed: 'Failed',
  stopped: 'Stopped',
}

const isInWork = ({ status }: DesignVariant) => status === 'queued' || status === 'running' || status === 'saving'

/** What the library shows for a variant. `pageCount` is that of the scene. */
export function variantAsset(variant: DesignVariant, pageCount: number, isOnScene: boolean) {
  const { id, thumbs, archive, status } = variant
  const pages = thumbs?.length ?? 0
  const picture = thumbs?.[0]
  return {
    id,
    label: labelOf(variant, pages, pageCount),
    ...(isOnScene && { active: true }),
    meta: { ...(picture && { thumbUri: picture, uri: picture }), ...(archive && { archive }), status, pages },
  }
}

function labelOf({ name, status, step }: DesignVariant, pages: number, pageCount: number): string {
  const state = statusLabels[status]
  if (state) return `${name} · ${step || state}`
  return pages > 0 && pages < pageCount ? `${name} · ${pages} of ${pageCount} pages` : name
}

/** Of older batches only what can be picked, and of each name the newest. */
export function offeredVariants(variants: readonly DesignVariant[]): readonly DesignVariant[] {
  const batch = variants[0]?.batch
  return variants.filter(({ name, status, batch: own }, index) =>
    status === 'failed' || status === 'stopped'
      ? own === batch
      : variants.findIndex((other) => other.name === name) === index,
  )
}

/** The person looks at variants when a batch of them begins, and when it has ended. */
export function callsForLook(former: readonly DesignVariant[] | undefined, next: readonly DesignVariant[]): boolean {
  const batch = next[0]?.batch
  if (!batch) return false
  const ofBatch = (variants: readonly DesignVariant[]) => variants.filter((variant) => variant.batch === batch)
  const before = former && ofBatch(former)
  return !before?.length || (before.some(isInWork) && !ofBatch(next).some(isInWork))
}

/** Tells whether the library would look the same. */
export const lookOf = (variants: readonly DesignVariant[]): string =>
  JSON.stringify(variants.map(({ id, status, step, thumbs, kept }) => [id, status, step, thumbs?.[0], kept]))
