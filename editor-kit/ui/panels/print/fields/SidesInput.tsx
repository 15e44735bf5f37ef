/*
 * Renders a number field for each of the four sides, with a lock beside the first that holds them
 * equal. An edit of one side becomes a full set of sides for `onChange`, and the answer is
 * narrowed to the edited side again. The lock is local state: it starts from the sides given and
 * follows them when they come to differ.
 */
import { SectionRow } from 'editor-kit/ui/design-system'
import type { PageSides } from 'editor-kit/ui/editor-context'
import { AspectLock, PropertyToggleGap } from 'editor-kit/ui/frame'
import { type TranslationKey, useTranslate } from 'editor-kit/ui/translations'
import { useState } from 'react'
import { type MarginFieldProps, PresetNumberInput } from './PresetNumberInput'
import { hasEqualSides, sameOnAllSides, sideNames } from './sides'

interface SidesInputProps extends MarginFieldProps {
  readonly name: string
  readonly sides: PageSides
  /** Texts of a side are found below it. */
  readonly labels: 'input.sides' | 'input.safetyMargin'
  readonly tooltips: 'input.bleed' | 'input.safetyMargin'
  readonly lockLabel: TranslationKey
  /** Answers the sides as they are then. */
  readonly onChange: (sides: PageSides) => PageSides | undefined
}

/** Margins on four sides, which can be held equal. */
export function SidesInput({
  name,
  sides,
  labels,
  tooltips,
  lockLabel,
  onChange,
  disabledReason,
  ...field
}: SidesInputProps) {
  const t = useTranslate()
  const lock = useSidesLock(sides)
  // From 3 on all sides, 5 typed on the right gives 5, 5, 5, 5 with the lock closed and 3, 5, 3, 3
  // with it open.
  const write = (side: keyof PageSides, value: number) =>
    onChange(lock.isLocked ? sameOnAllSides(value) : { ...sides, [side]: value })?.[side]
  return sideNames.map((side, index) => (
    <SectionRow key={side}>
      <PresetNumberInput
        {...field}
        name={`${name}-${side}`}
        label={t(`${labels}.${side}`)}
        tooltip={t(`${tooltips}.${side}.tooltip`)}
        value={sides[side]}
        disabledReason={disabledReason}
        onChange={(value) => write(side, value)}
      />
      {index === 0 ? (
        <AspectLock
          {...lock}
          rows={sideNames.length}
          name={`${name}-lock-sides`}
          label={t(lockLabel)}
          tooltipLabel={t(lockLabel)}
          isDisabled={disabledReason !== undefined}
        />
      ) : (
        <PropertyToggleGap />
      )}
    </SectionRow>
  ))
}

/** Begins locked where the sides are equal. Sides that become different open it; only a person closes it again. */
function useSidesLock(sides: PageSides) {
  const areEqual = hasEqualSides(sides)
  const [isLocked, setIsLocked] = useState(areEqual)
  const [wereEqual, setWereEqual] = useState(areEqual)
  // Setting state while rendering makes React render again at once, so a closed lock isn't shown
  // beside sides that have just become different. Only the change counts: a lock closed by hand
  // over 3, 5, 5, 5 stays closed, and the next edit evens the sides out.
  if (wereEqual !== areEqual) {
    setWereEqual(areEqual)
    if (!areEqual) setIsLocked(false)
  }
  return { isLocked, setIsLocked }
}
