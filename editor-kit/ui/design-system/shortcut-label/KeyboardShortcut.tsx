import { type TranslationKey, useTranslate } from 'editor-kit/ui/translations'
import { Fragment } from 'react'
import { isSmallViewport } from '../container-size'
import { CommandKeyGlyph } from './CommandKeyGlyph'
import { detectOperatingSystem } from './detectOperatingSystem'
import styles from './KeyboardShortcut.module.css'

const control = { sign: '⌃ ', name: 'common.controlKey' }
const modifiers: Readonly<Record<string, { readonly sign: React.ReactNode; readonly name: string }>> = {
  Meta: { sign: <CommandKeyGlyph />, name: 'common.controlKey' },
  Ctrl: control,
  Control: control,
  Alt: { sign: '⌥ ', name: 'common.altKey' },
  Shift: { sign: '⇧ ', name: 'common.shiftKey' },
}

/** The keys that do the same as a menu's entry, such as `Meta+Shift+Z`, as the person's keyboard names them. */
export function KeyboardShortcut({ shortcut }: { readonly shortcut: string }) {
  const t = useTranslate()
  const isSmall = isSmallViewport()
  if (isSmall) return null
  const isMac = detectOperatingSystem() === 'Mac OS'
  return (
    <span className={styles.shortcut}>
      {shortcut.split('+').map((key, position) => {
        const modifier = modifiers[key]
        const shown = !modifier ? key : isMac ? modifier.sign : `${t(modifier.name as TranslationKey)} + `
        return <Fragment key={position}>{shown}</Fragment>
      })}
    </span>
  )
}
