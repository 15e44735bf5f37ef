import type { ReactNode } from 'react'

/** A value and what it is called, in a list of such. */
export const Figure = ({ name, value }: { readonly name: string; readonly value: ReactNode }) => (
  <div className="flow-figure">
    <dt>{name}</dt>
    <dd className="tabular">{value}</dd>
  </div>
)
