/*
 * Binds the base container and form classes to their widget type names and loads the container
 * styles.
 */
import './containers.css'
import { Container as Box } from '#framework/Container'
import { Form } from '#framework/Form'
import { widget } from '#framework/widget'

/** What most screens are built on. */
export class Container extends Box {}

export const zv_container = widget('zv_container', Container)
export const zv_form = widget('zv_form', class extends Form {})
