export { default, default as SectionListHeaderSticky } from './SectionListHeaderSticky';
