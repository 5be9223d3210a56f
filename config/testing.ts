import { runInThisContext } from 'node:vm'
import { configurls } from './index'

// Unit tests find the globals of the development configuration, as the page does.
runInThisContext(configurls('development'))
