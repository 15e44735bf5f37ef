import type { HTMLAttributes, ReactNode } from 'react'
import './marks.css'

interface Properties extends HTMLAttributes<HTMLSpanElement> {
  readonly facts: readonly ReactNode[]
  /** Follows the last one. */
  readonly children?: ReactNode
}

/** Short facts one after the other. What stands between two of them is never seen at the end or the beginning of a line. */
export const Facts = ({ facts, children, className = '', ...attributes }: Properties) => (
  <span className={`facts ${className}`} {...attributes}>
    {facts.map((fact, index) => (
      <span key={index} className="fact">
        {index > 0 && (
          <span className="fact-separator" aria-hidden="true">
            {' '}
            ·{' '}
          </span>
        )}
        {fact}
      </span>
    ))}
    {children}
  </span>
)
