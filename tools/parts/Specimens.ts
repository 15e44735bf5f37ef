import type { ReactNode } from 'react'

/** What `/parts.html` shows of a part: each state by its name. The default export of `<Part>.specimens.tsx` beside the part. */
export interface Specimens {
  readonly part: string
  /** A function is a component, which may hold a state of its own. */
  readonly states: Readonly<Record<string, ReactNode | ((props: Record<string, never>) => ReactNode)>>
  /** Each state gets a row of its own. */
  readonly wide?: boolean
}
