import { type ComponentPropsWithoutRef, type ReactNode, useEffect, useRef } from 'react'
import { Button } from '../button'
import { useStableCallback } from '../react/useStableCallback'
import styles from './FileUpload.module.css'

export interface FileUploadProps extends Omit<ComponentPropsWithoutRef<'input'>, 'children' | 'onClick'> {
  readonly name: string
  readonly onFileChanged: (files: readonly File[]) => void
  readonly onFileCancel?: () => void
  readonly onClick?: () => void
  /** What the button shows, or what is drawn in its place. */
  readonly children?: ReactNode | ((button: { onClick: () => void; id: string }) => ReactNode)
}

/** A button that lets the person choose files of their own. */
export function FileUpload({
  name,
  onFileChanged,
  onFileCancel,
  onClick,
  className,
  children,
  ...attributes
}: FileUploadProps) {
  const input = useRef<HTMLInputElement>(null)
  const cancel = useStableCallback(() => onFileCancel?.())
  useEffect(() => {
    const element = input.current
    element?.addEventListener('cancel', cancel)
    return () => element?.removeEventListener('cancel', cancel)
  }, [cancel])
  const choose = () => {
    onClick?.()
    input.current?.click()
  }
  return (
    <>
      {typeof children === 'function' ? (
        children({ onClick: choose, id: name })
      ) : (
        <Button className={className} name={name} id={name} onClick={choose}>
          {children}
        </Button>
      )}
      <input
        {...attributes}
        ref={input}
        type="file"
        name={name}
        tabIndex={-1}
        aria-labelledby={name}
        className={styles.input}
        onChange={({ currentTarget }) => {
          const files = [...(currentTarget.files ?? [])]
          // So that the same file can be chosen once more.
          currentTarget.value = ''
          if (files.length > 0) onFileChanged(files)
        }}
      />
    </>
  )
}
