import { type ComponentProps, lazy, type ReactElement, Suspense } from 'react';
import type DomPages from '@/dom/PdfPages';

const Pages = lazy(async () => ({ default: (await import('@/dom/pdfTools')).PdfPages }));

export const PdfPages = (props: ComponentProps<typeof DomPages>): ReactElement => (
  <Suspense>
    <Pages {...props} />
  </Suspense>
);
