import { editorSetups, setupIdOf } from 'configurations'
import type { DesignSummary, Time } from 'renderer/bridge'

export interface PlaygroundDesign {
  readonly id: string
  readonly title: string
  readonly setup: string | undefined
  readonly createdAt: Time
}

/** The stored designs, without the conversations about styles, newest first. */
export const playgroundDesigns = (documents: readonly DesignSummary[]): readonly PlaygroundDesign[] =>
  sortNewestFirst(
    documents
      .filter(({ kind }) => kind !== 'brand')
      .map(({ id, documentName, title, config, createdAt, updatedAt }) => ({
        id,
        title: documentName || title,
        setup: config?.setup,
        createdAt: createdAt ?? updatedAt ?? 0,
      })),
  )

const sortNewestFirst = (designs: readonly PlaygroundDesign[]) => designs.toSorted((a, b) => b.createdAt - a.createdAt)

/** What the catalogue calls a setup, given by its id or its letter. */
export function setupLabel(setup: string): string {
  const id = setupIdOf(setup)
  return editorSetups.find((each) => each.id === id)?.label ?? setup
}
