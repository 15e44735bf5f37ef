import { GenericLabel, SectionBlock, SectionRow } from 'editor-kit/ui/design-system'
import type { ReactNode } from 'react'
import type { SuffixSpec } from '../itemProps'
import styles from './SectionElement.module.css'
import { Suffix } from './Suffix'

/** How an item stands in its row; texts are translated already. */
export interface SectionElementProps {
  readonly id: string
  readonly children?: ReactNode
  readonly inputLabel?: string
  readonly inputLabelPosition?: 'top' | 'left'
  /** The id of the control that the label names. */
  readonly labelFor?: string
  readonly isDisabled?: boolean
  /** The control alone, for groups of controls. */
  readonly withoutSectionElements?: boolean
  /** Without a label, a block instead of a row. */
  readonly withSectionBlock?: boolean
  readonly multiline?: boolean
  readonly suffix?: SuffixSpec
  readonly suffixTooltip?: string
  /** Stands beside a label on top instead of beside the control. */
  readonly suffixForInputLabelTop?: SuffixSpec
  readonly suffixForInputLabelTopTooltip?: string
}

/** A declared input with its label, above it or before it, and what follows it. */
export function SectionElement({
  id,
  children,
  inputLabel,
  inputLabelPosition,
  labelFor,
  isDisabled,
  withoutSectionElements = false,
  withSectionBlock = false,
  multiline = false,
  suffix,
  suffixTooltip,
  suffixForInputLabelTop,
  suffixForInputLabelTopTooltip,
}: SectionElementProps) {
  if (withoutSectionElements) return children
  const isOnTop = inputLabelPosition === 'top'
  const isAlone = isOnTop && !suffixForInputLabelTop
  const label = inputLabel && (
    <GenericLabel labelFor={labelFor} isDisabled={isDisabled} className={isAlone ? styles.labelOnTop : undefined}>
      {inputLabel}
    </GenericLabel>
  )
  const followed = (
    <>
      {children}
      {suffix && <Suffix id={id} suffix={suffix} suffixTooltip={suffixTooltip} />}
    </>
  )
  const rowClass = multiline ? styles.sectionRowMultiline : undefined

  if (!label && withSectionBlock) return <SectionBlock>{children}</SectionBlock>
  if (!label || !isOnTop)
    return (
      <SectionRow className={rowClass}>
        {label}
        {followed}
      </SectionRow>
    )
  return (
    <SectionBlock>
      {suffixForInputLabelTop ? (
        <SectionRow className={styles.sectionRowSuffixForInputLabelTop}>
          {label}
          <Suffix id={id} suffix={suffixForInputLabelTop} suffixTooltip={suffixForInputLabelTopTooltip} />
        </SectionRow>
      ) : (
        label
      )}
      {suffix ? <SectionRow>{followed}</SectionRow> : children}
    </SectionBlock>
  )
}
