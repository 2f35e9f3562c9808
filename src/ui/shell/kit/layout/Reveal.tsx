import { motion } from 'motion/react';
import type { ReactNode } from 'react';
import { ease } from '../../appearance/motion';

export interface RevealProps {
  /** In seconds. */
  readonly delay?: number;
  readonly className?: string;
  readonly children: ReactNode;
}

/** Brings its content in the first time that it scrolls into view. */
export function Reveal({ delay = 0, className, children }: RevealProps) {
  return (
    <motion.div
      className={className}
      initial={{ opacity: 0, y: 22 }}
      whileInView={{ opacity: 1, y: 0 }}
      viewport={{ once: true, margin: '0px 0px -60px 0px' }}
      transition={{ duration: 0.55, ease, delay }}
    >
      {children}
    </motion.div>
  );
}
