import { Strong } from '#/components/text';

/** The name of a flexible fare, with its last word in green. Must be inside a `Text`. */
export const FlexName = ({ name }: { name: string }) => {
  const lastWordStart = name.lastIndexOf(' ') + 1;
  return (
    <>
      {name.slice(0, lastWordStart)}
      <Strong tone="success">{name.slice(lastWordStart)}</Strong>
    </>
  );
};
