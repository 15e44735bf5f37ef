import type { Placement } from './Placement'

/** The mock-ups in which a page can be seen as people will meet it. */
export const previewViewLabels = {
  story: 'Instagram Story',
  reels: 'Instagram Reels',
  tiktok: 'TikTok',
  feed: 'Feed',
  grid: 'Profile grid',
  home: 'Home screen',
  dock: 'Mac dock',
  store: 'App Store',
} as const

export type PreviewView = keyof typeof previewViewLabels

/** The views in which a page for these placements can be previewed, each once. */
export function previewViewsOf(
  placements: readonly Placement[],
): readonly { readonly id: PreviewView; readonly label: string }[] {
  const ids = new Set(placements.flatMap(({ previews = [] }) => previews))
  return [...ids].map((id) => ({ id, label: previewViewLabels[id] }))
}
