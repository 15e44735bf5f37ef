/*
 * Draws the buttons that lead back or close the editor: one component, fed by a small table that
 * gives each way its name, icon and callback. A click runs the entry's own `onClick` if there is
 * one, otherwise the callback from the configuration, and the button shows as loading until that
 * has settled.
 */
import { Button, type ButtonProps } from 'editor-kit/ui/design-system'
import { useEditorConfig, useFeature } from 'editor-kit/ui/frame'
import { type TranslationKey, useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'

const ways = {
  back: { name: 'onBack', icon: '@zelvan/ChevronLeft', callback: 'onBack' },
  close: { name: 'closeScene', icon: '@zelvan/Cross', callback: 'onClose' },
} as const

interface Entry extends Omit<ButtonProps, 'onClick' | 'children'> {
  readonly label?: string
  readonly onClick?: () => unknown
}

interface Props extends Entry {
  readonly way: keyof typeof ways
}

/** Leads out of the editor, to where its host says. */
const LeaveButton = observer(function LeaveButton({ way, label, icon, isLoading, onClick, ...look }: Props) {
  const t = useTranslate()
  const isOffered = useFeature(`zv.zelvan.navigation.${way}`)
  const { ui, callbacks, logger } = useEditorConfig()
  const [isLeaving, setLeaving] = useState(false)
  const button = useRef<HTMLButtonElement>(null)
  if (!isOffered) return null
  const { name, icon: ownIcon, callback } = ways[way]
  const leave = async () => {
    const former = ui?.elements?.navigation?.action?.[way]
    // `true` and an object without `show: false` count as asked for. With `false`, `{ show: false
    // }` or no entry the configured callback is left alone, and only an `onClick` of the entry can
    // run.
    const isAsked = former === true || (typeof former === 'object' && former.show !== false)
    const host = isAsked ? (callbacks?.[callback] as (() => unknown) | undefined) : undefined
    if (isAsked && !host) logger?.(`Please configure the '${callback}' callback`, 'Warning')
    setLeaving(true)
    try {
      await (onClick ?? host)?.()
    } catch {
      // What fails here is the host's, who knows of it.
    }
    // The host may have taken the editor away by now. React empties the ref on unmounting, so the
    // state is reset only while the button is still there.
    if (button.current) setLeaving(false)
  }
  return (
    <Button
      {...look}
      ref={button}
      name={name}
      data-cy={`tb-${name}`}
      icon={icon ?? ownIcon}
      isLoading={isLoading || isLeaving}
      onClick={() => void leave()}
    >
      {label ? t([label as TranslationKey], { defaultValue: label }) : t(`component.topbar.${way}`)}
    </Button>
  )
})

export const BackButton = (entry: Entry) => <LeaveButton {...entry} way="back" />
export const CloseButton = (entry: Entry) => <LeaveButton {...entry} way="close" />
