export { PrimitivesScreen as default } from '@/modules/dev/components/primitives-screen';
