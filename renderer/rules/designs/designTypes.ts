import { setupFactsOf } from 'configurations'
import { jobEditorMap } from 'configurations/jobs'
import type { Design, DesignTab } from 'renderer/bridge'

export const designTypes = {
  image: { label: 'Image', hint: 'Still graphics for a screen' },
  print: { label: 'Print', hint: 'Paper that gets printed' },
  product: { label: 'Product', hint: 'A physical object with a print area' },
  video: { label: 'Video', hint: 'Timeline with clips and sound' },
  deck: { label: 'Deck', hint: 'Slides you present' },
  photo: { label: 'Photo', hint: 'One existing picture you improve' },
  '3d': { label: '3D', hint: 'A model you can turn and view from any side' },
  animated: { label: 'Animated', hint: 'Pages or graphics that move, without a timeline' },
} as const

export type DesignType = keyof typeof designTypes

export const isDesignType = (type: string | null | undefined): type is DesignType =>
  !!type && Object.hasOwn(designTypes, type)

/** The type's label, or nothing for a type that this version doesn't know. */
export const designTypeLabel = (type: string | null | undefined): string | undefined =>
  isDesignType(type) ? designTypes[type].label : undefined

const categoryOfJob = new Map(jobEditorMap.jobs.map(({ id, category }) => [id, category]))

/** What a design or tab is: as the host says, else as its setup settles it, else by the job it was made for. */
export function designTypeOf(record: Pick<Design | DesignTab, 'config' | 'designType' | 'jobId'>): DesignType | null {
  if (record.designType) return isDesignType(record.designType) ? record.designType : null
  if (!record.config?.setup) return null
  const settled = setupFactsOf(record.config)?.designType
  if (settled) return settled
  const category = categoryOfJob.get(record.jobId ?? '')
  if (category === undefined) return null
  return category.startsWith('Print') ? 'print' : 'image'
}
