/*
 * Ties a label to its control through a shared id and name. The root creates the id and puts it in
 * a context, the label points at it, and Field.Control clones it into its child. Controls that
 * read the context themselves need no such wrapper.
 */
import {
  cloneElement,
  type HTMLAttributes,
  type ReactElement,
  type ReactNode,
  type Ref,
  useMemo,
  useState,
} from 'react'
import { mergeRefs } from '../react/mergeRefs'
import { FieldContext, useFieldContext } from './FieldContext'
import { FieldLabel } from './FieldLabel'

interface FieldRootProps {
  readonly name: string
  readonly isDisabled?: boolean
  readonly children?: ReactNode
}

let fieldCount = 0
/**
 * The count keeps fields of the same name apart: a first field named "block width" gets
 * OZM_input-block-width-1.
 */
const nextFieldId = (name: string) => `OZM_input-${name.replaceAll(' ', '-')}-${++fieldCount}`

function FieldRoot({ name, isDisabled = false, children }: FieldRootProps) {
  // Made once per mounted field, so the id stays the same even if the name changes.
  const [id] = useState(() => nextFieldId(name))
  const context = useMemo(() => ({ id, name, isDisabled }), [id, name, isDisabled])
  return <FieldContext value={context}>{children}</FieldContext>
}

interface ControlProps extends HTMLAttributes<HTMLElement> {
  readonly name?: string
  readonly ref?: Ref<HTMLElement>
}

interface FieldControlProps extends Omit<ControlProps, 'children'> {
  readonly children: ReactElement<ControlProps>
}

/** Gives its one child what the label points at. */
function FieldControl({ children: control, ref, ...attributes }: FieldControlProps) {
  // Throws outside a root. The disabled state is not taken from the context here, so the child has
  // to be given it separately.
  const { id, name } = useFieldContext('Field.Control')
  const own = control.props
  // Both the child's own ref and the one given to Field.Control must receive the element.
  const merged = useMemo(() => mergeRefs(own.ref, ref), [own.ref, ref])
  return (
    // A field inside the control has a label of its own.
    <FieldContext value={null}>
      {cloneElement(control, { ...attributes, id: own.id ?? id, name: own.name ?? name, ref: merged })}
    </FieldContext>
  )
}

interface FieldProps extends FieldRootProps {
  readonly label: ReactNode
  readonly className?: string
}

/** A control with its name beside it. */
export const Field = Object.assign(
  function Field({ label, className, children, ...root }: FieldProps) {
    return (
      <FieldRoot {...root}>
        <FieldLabel className={className}>{label}</FieldLabel>
        {children}
      </FieldRoot>
    )
  },
  { Root: FieldRoot, Label: FieldLabel, Control: FieldControl },
)
