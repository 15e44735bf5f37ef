import { useStableCallback } from 'basics/react'
import { type ComponentPropsWithoutRef, type ReactNode, useEffect, useRef } from 'react'
import { Button } from '../button'
import styles from './FileUpload.module.css'

interface FileUploadProps extends Omit<ComponentPropsWithoutRef<'input'>, 'children' | 'onClick'> {
  readonly name: string
  readonly onFileChanged: (files: readonly [File, ...File[]]) => void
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
  const take = useStableCallback(({ currentTarget }: Event) => {
    const element = currentTarget as HTMLInputElement
    const [first, ...others] = element.files ?? []
    // So that the same file can be chosen once more.
    element.value = ''
    if (first) onFileChanged([first, ...others])
  })
  // For good: while the person looks for a file, what is around the button may be drawn anew.
  useEffect(() => {
    input.current?.addEventListener('change', take)
    input.current?.addEventListener('cancel', cancel)
  }, [take, cancel])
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
      />
    </>
  )
}
