import './totals.css'

interface Properties {
  readonly totals: readonly (readonly [label: string, value: number | string])[]
  readonly className?: string
}

/** A few large figures, each over what it counts. */
export const Totals = ({ totals, className = '' }: Properties) => (
  <dl className={`playground-totals ${className}`}>
    {totals.map(([label, value]) => (
      <div key={label}>
        <dd className="tabular">{value}</dd>
        <dt>{label}</dt>
      </div>
    ))}
  </dl>
)
